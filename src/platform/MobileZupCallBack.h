#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "src/app/NotBuilt.h"

namespace kzt {

struct UserProfile {
  std::string nickname;
};

struct UserInfo {
  int64_t memberNo = 0;
  std::string name;
  std::string picture;
};
using UserList = std::vector<UserInfo>;

}  // namespace kzt

/// Takes what the platform answers.
class MobileZupCallBack {
 public:
  void initializeRes() { notBuilt("MobileZupCallBack::initializeRes"); }
  void onLogin() { notBuilt("MobileZupCallBack::onLogin"); }
  void getUserProfileRes(const kzt::UserProfile& /*profile*/) { notBuilt("MobileZupCallBack::getUserProfileRes"); }
  void getRelationsRes(const kzt::UserList& /*friends*/) { notBuilt("MobileZupCallBack::getRelationsRes"); }
};
