#pragma once

/// A period of time, including its first and its last day. Days written as YYMMDD are for one year only, days written
/// as MMDD are for every year. A period with MMDD may begin in one year and end in the next.
struct Season {
  int start, end;

  /// `date` is YYMMDD.
  constexpr bool includes(int date) const {
    constexpr int yearFactor = 10000;  // YYMMDD is the year times this factor, plus MMDD
    const bool hasYear = start >= yearFactor || end >= yearFactor;
    if (hasYear) return start <= date && date <= end;
    const int monthAndDay = date % yearFactor;
    // If `start` is after `end`, the season includes New Year.
    return start <= end ? start <= monthAndDay && monthAndDay <= end : start <= monthAndDay || monthAndDay <= end;
  }
};
