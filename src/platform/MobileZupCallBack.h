#pragma once

#include <cstdint>
#include <string>
#include <vector>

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

/// Takes what the platforms answer. Reached through ZMPManager::callBack().
class MobileZupCallBack {
 public:
  /// The platform has closed the session: back to the login screen, unless play goes on with a new friend list.
  void onClose();
  void getUserProfileRes(const kzt::UserProfile& profile);
  void onChangedNickname(const std::string& nickname);
  /// The player's own photo is fetched again.
  void onChangedPhoto();

  // Answers that nothing waits for
  void initializeRes() {}
  void onLogin() {}
  void getRelationsRes(const kzt::UserList& /*friends*/) {}
};
