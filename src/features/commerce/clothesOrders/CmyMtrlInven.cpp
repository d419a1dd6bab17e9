#include "src/features/commerce/clothesOrders/CmyMtrlInven.h"

#include <algorithm>

#include "src/app/ClearAtSignOut.h"
#include "src/app/ZupUtility.h"

namespace {

/// Looks up a material in the table. Returns its text in the column `key`, or an empty text if the material is
/// unknown.
std::string columnText(int materialCode, const char* key) {
  const Rows& rows = CmtrlItem::getM_MTRITEMS();
  const auto row = std::ranges::find_if(rows, [materialCode](const Row& candidate) {
    return candidate.contains("m_cd") && ZupUtility::valueForKeyInt("m_cd", candidate) == materialCode;
  });
  return row == rows.end() ? "" : ZupUtility::valueForKeyString(key, *row);
}

const ClearAtSignOut atSignOut([] { CmyMtrlInven::getInstance()->oneTimeInitWithData({}); });

}  // namespace

CmyMtrlInven* CmyMtrlInven::getInstance() {
  static CmyMtrlInven inventory;
  return &inventory;
}

void CmyMtrlInven::oneTimeInitWithData(const std::vector<std::pair<int, int>>& owned) {
  list_.clear();
  for (const auto& [code, count] : owned) addMtrl({code, count});
}

bool CmyMtrlInven::addMtrl(const SmyMtrl& material) {
  if (material.code == -1) return false;
  const auto owned = std::ranges::find(list_, material.code, &SmyMtrl::code);
  if (owned == list_.end()) list_.push_back(material);
  else ++owned->count;  // only one is added, even if `material.count` is higher
  return true;
}

Rows& CmtrlItem::getM_MTRITEMS() {
  static Rows rows;
  return rows;
}

std::string CmtrlItem::getName(int code) { return columnText(code, "m_nm"); }
std::string CmtrlItem::getImageName(int code) { return columnText(code, "ImageName"); }
