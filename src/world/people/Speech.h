#pragma once

#include <cstdint>

class GCharacter;

/// What a person is going to say. The text appears in a balloon a few seconds later, and another person may answer.
/// "Ment" in the names of functions stands for such a text.
class Speech {
 public:
  explicit Speech(GCharacter& speaker) : speaker_(speaker) {}

  /// What people talk about, except during a service: those kinds are in Services.cpp.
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

  /// Chooses a line, which appears after `delay` milliseconds. Returns false if the person already has something to
  /// say, or if there was talk in the shop only a short time ago.
  bool CreateMent(int kind, int delay = 3000);
  /// Answers another person some seconds later. `kind` and `line` say what the other person has said, and `sex` is
  /// that person's sex. Returns false if this person already has something to say, or is asking the player for
  /// something.
  bool CreateMentReply(int kind, int line, int sex);
  /// Cancels an answer that the person was going to give.
  void ClearReplyMent();
  /// Shows the text when it is time. Must be called regularly.
  void RunMentTimer();
  /// Plays a greeting or a goodbye without showing a balloon. It is random whether this happens.
  bool CreateMentSound(int kind);

 private:
  void schedule(int kind, int delay, int line, int sex, bool isReply);

  GCharacter& speaker_;
  int64_t speakAt_ = 0;  // when to say it, in milliseconds of shopClock; 0 for never
  int kind_ = 0;
  int line_ = -1;             // index among the lines of that kind
  int firstSpeakersSex_ = 0;  // the people::Sex of the person who started the conversation
  bool isReply_ = false;
};
