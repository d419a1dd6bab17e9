#pragma once

/// A period from the day `start` to the day `end`, including both. Days in the format YYMMDD are for one year only.
/// Days in the format MMDD are for every year, and such a period may begin in one year and end in the next.
struct Season {
  int start, end;

  /// Whether the period includes a date, which is given as YYMMDD.
  constexpr bool includes(int date) const {
    constexpr int yearFactor = 10000;  // YYMMDD is the year times this factor, plus MMDD
    const bool hasYear = start >= yearFactor || end >= yearFactor;
    if (hasYear) return start <= date && date <= end;
    const int monthAndDay = date % yearFactor;
    // If `start` is later in the year than `end`, the period includes New Year.
    return start <= end ? start <= monthAndDay && monthAndDay <= end : start <= monthAndDay || monthAndDay <= end;
  }
};
