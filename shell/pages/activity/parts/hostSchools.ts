import { getInstitution, type HostSchoolQuery } from '#shell/lib/api/activity';
import type { Answer } from '#shell/lib/api/calls';
import type { School } from '#shell/lib/api/institution';

const municipalities = ['上海', '北京', '天津', '重庆'];

/** A school of a municipality is found by its province. */
export const isMunicipal = ({ province }: School): boolean =>
  municipalities.some((name) => province.includes(name));

/** The schools that host a talent show, each once. */
export async function getHostSchools(query: HostSchoolQuery): Promise<Answer<School[]>> {
  const answer = await getInstitution({ province: '', city: '', ...query });
  if (!answer.ok) return answer;
  const schools = new Map<string, School>();
  for (const school of answer.result)
    if (!schools.has(school.institutionId)) schools.set(school.institutionId, school);
  return { ...answer, result: [...schools.values()] };
}
