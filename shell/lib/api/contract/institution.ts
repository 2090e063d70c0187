/*
 * Declares the calls that list schools nearest first, fetch one school by its id and post an
 * address with its location. List and detail share one type, so a field such as `distance` may be
 * absent.
 */
import { get, gives, type Id, nothing, post, record } from '../calls.ts';

export interface SchoolLabel {
  tag: string;
  detail: string;
  discountPrice: number;
  originalPrice: number;
}

export interface School {
  institutionId: string;
  institutionName: string;
  institutionImage: string;
  province: string;
  city: string;
  address: string;
  workingHour: string;
  mobile: string;
  /** Longitude and latitude, joined by a comma. */
  location: string;
  /** Metres from the place that was asked for. */
  distance?: number;
  qrCode: string;
  sharingImgUrl: string;
  /** Texts with mark-up. */
  introduction: { teacherInfo: string; enrollmentInfo: string };
  labels: SchoolLabel[];
  hasClassSchedule: boolean;
}

/**
 * The place goes out as two numbers here, while `School.location` and `postLocation` hold one
 * text, so a location must be split before it can serve as a query.
 */
export interface SchoolQuery {
  Longitude: number;
  Latitude: number;
  City: string;
  /** 1: nearest first. */
  Sort: 1;
  Limit: number;
  PageIndex: number;
}

export const institution = {
  getInstitutionList: get('institution/list', record<SchoolQuery>, gives<School[]>('length')),
  getInstitutionDetail: get('institution/:id', (id: Id) => ({ id }), gives<School>('institutionName')),
  postLocation: post('institution/location', record<{ address: string; location: string }>, nothing),
};
