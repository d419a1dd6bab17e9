#pragma once

#include <string>
#include <utility>
#include <vector>

#include "src/app/Row.h"

/// An amount of one material for clothes.
struct SmyMtrl {
  int code = -1;  // -1 for no material
  int count = 0;
};

/// The player's materials for the clothes that friends order.
class CmyMtrlInven {
 public:
  static CmyMtrlInven* getInstance();

  /// Replaces the whole list. `owned` contains pairs of a material's code and its amount.
  void oneTimeInitWithData(const std::vector<std::pair<int, int>>& owned);
  /// Adds a material. If the player already has some of it, only one is added, even if `count` is higher. The next
  /// list from the server corrects the amount. Returns false if the code is -1.
  bool addMtrl(const SmyMtrl& material);
  const std::vector<SmyMtrl>& list() const { return list_; }

 private:
  std::vector<SmyMtrl> list_;
};

/// The names and pictures of the materials for clothes. There is no table for them yet, so all texts are empty.
class CmtrlItem {
 public:
  static Rows& getM_MTRITEMS();
  static std::string getName(int code);
  static std::string getImageName(int code);
};
