#pragma once

#include <string>
#include <utility>
#include <vector>

#include "src/app/Row.h"

/// So many of one material for clothes.
struct SmyMtrl {
  int code = -1;  // none
  int count = 0;
};

/// The player's materials for the clothes that friends order, in the order in which he came by them.
class CmyMtrlInven {
 public:
  static CmyMtrlInven* getInstance();

  /// All that he owns: pairs of a material and how many.
  void oneTimeInitWithData(const std::vector<std::pair<int, int>>& owned);
  /// One that he has already becomes one more. False for no material.
  bool addMtrl(const SmyMtrl& material);
  const std::vector<SmyMtrl>& list() const { return list_; }

 private:
  std::vector<SmyMtrl> list_;
};

/// What these materials are called, and their pictures. Empty for an unknown one; as long as no table tells of them,
/// all are.
class CmtrlItem {
 public:
  static Rows& getM_MTRITEMS();
  static std::string getName(int code);
  static std::string getImageName(int code);
};
