#pragma once

/// A period of time, including its first and its last day. Days written as YYMMDD are for one year only, days written
/// as MMDD are for every year. A period with MMDD may begin in one year and end in the next.
struct Season {
  int start, end;

  /// `day` is YYMMDD.
  constexpr bool includes(int day) const {
    constexpr int yearUnit = 10000;
    const bool hasYear = start >= yearUnit || end >= yearUnit;
    if (hasYear) return start <= day && day <= end;
    const int date = day % yearUnit;  // without the year
    // If `start` is after `end`, the season includes New Year.
    return start <= end ? start <= date && date <= end : start <= date || date <= end;
  }
};
