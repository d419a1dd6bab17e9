#include <algorithm>
#include <utility>

#include "src/app/ZupUtility.h"

namespace {

int level(const Row& row) { return ZupUtility::valueForKeyInt("Level", row); }

}  // namespace

void ZupUtility::drop7LeveSorting(Rows& rows) {
  std::stable_sort(rows.begin(), rows.end(), [](const Row& a, const Row& b) { return level(a) > level(b); });
}

void ZupUtility::coodigame(Rows& rows) {
  std::stable_sort(rows.begin(), rows.end(),
                   [](const Row& a, const Row& b) { return valueForKeyInt("Kind", a) < valueForKeyInt("Kind", b); });
}

void ZupUtility::sewingSorting(Rows& rows) {
  const auto rank = [](const Row& row) { return std::pair(level(row), valueForKeyInt("LicenseNum", row)); };
  std::stable_sort(rows.begin(), rows.end(), [&](const Row& a, const Row& b) { return rank(a) > rank(b); });
}
