import { functionsOf } from './client.ts';
import { institution } from './contract/institution.ts';

export type * from './contract/institution.ts';

export const { getInstitutionList, getInstitutionDetail, postLocation } = functionsOf(institution);
