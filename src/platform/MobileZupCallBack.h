#pragma once

#include <cstdint>
#include <string>
#include <vector>

/// The platform server's data about players.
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

/// Handles events of the player's account: the end of the session on the messenger, and the replies of the platform
/// server, which stores the player's profile. Available through ZMPManager::callBack().
class MobileZupCallBack {
 public:
  /// Call this when the messenger has ended the session, or hasn't begun one. If the player was signed in, play
  /// continues, and the friends are loaded again. Otherwise the title screen shows the login.
  void onClose();
  /// Takes over the nickname from the player's profile, and loads the photo again.
  void getUserProfileRes(const kzt::UserProfile& profile);
  /// Stores the new nickname. During play, also sends it to the game server.
  void onChangedNickname(const std::string& nickname);
  /// Removes the player's photo from the cache, so that it is loaded again.
  void onChangedPhoto();

  // Replies that the game doesn't need
  void initializeRes() {}
  void onLogin() {}
  void getRelationsRes(const kzt::UserList& /*friends*/) {}
};
