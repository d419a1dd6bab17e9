#pragma once

/// From one day to another, both included: written YYMMDD it comes once, written MMDD every year, perhaps over New
/// Year.
struct Season {
  int start, end;

  /// `day` is YYMMDD.
  constexpr bool includes(int day) const {
    constexpr int aYear = 10000;
    if (start >= aYear || end >= aYear) return start <= day && day <= end;
    const int date = day % aYear;
    return start <= end ? start <= date && date <= end : start <= date || date <= end;
  }
};
