#pragma once

#include <cstdint>

class GCharacter;

/// What somebody is going to say: a balloon of talk that comes a little later, and perhaps an answer to it.
class Speech {
 public:
  explicit Speech(GCharacter& speaker) : speaker_(speaker) {}

  /// What people say by themselves. What they talk about during a service is in its row.
  enum Kind {
    aboutMagazine = 51,
    aboutCookie = 52,
    aboutCoffee = 53,
    whileWaiting = 54,
    whileIdle = 55,
    comingIn = 79,
    goingOut = 80,
    meetingCustomer = 83
  };

  /// Nothing while he has something to say already, or people were talking just now.
  bool CreateMent(int kind, int delay = 3000);
  /// What answers that line, some seconds after it, unless he asks the player for something.
  bool CreateMentReply(int kind, int line, int sex);
  void ClearReplyMent();
  /// Says it when its time has come.
  void RunMentTimer();
  /// A greeting or a goodbye without a balloon.
  bool CreateMentSound(int kind);

 private:
  void schedule(int kind, int delay, int line, int sex, bool isReply);

  GCharacter& speaker_;
  int64_t time_ = 0;  // 0 while there is nothing to say
  int kind_ = 0;
  int line_ = -1;
  int sex_ = 0;
  bool isReply_ = false;
};
