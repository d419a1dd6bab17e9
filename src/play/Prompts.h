#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/Node.h"

/// What play tells or asks the player by itself.
class Prompts : public Node {
 public:
  static constexpr int sceneTag = 440;

  void onEnter() override;
  bool touchBegan(const Touch&) override;

  /// What nobody waits for comes once the player has been at nothing but his shop for a while, one at a time, and
  /// never under his finger.
  void askInQuiet(std::function<void()> ask);
  /// Whether one comes soon if he goes on like that.
  bool isAboutToAsk() const { return quietSeconds_ > 0 && !waiting_.empty(); }

  /// Now and then: a service has its furniture, but nobody who does it.
  void schedulePlayerInfo();
  void unschedulePlayerInfo();

  // Once a frame, in his own shop: questions for who has learnt to play
  void PhotoAddCheck();
  void RecommendCheck();
  /// He has told who brought him to the game, or doesn't want to.
  static void noteRecommenderAnswered();
  /// He has a photo, and isn't asked for one any more.
  void SavePhotoState();

  // An event's notice. It waits for the player's own shop, and some hours after he has answered the last one.
  void setEventSystemAlert(const std::string& title, const std::string& text, const std::string& link, int type);
  void showEventSystemAlert();
  /// Its first button, 0, leads to the event.
  void alertView(int button);
  static void noteEventAnswered();

 private:
  void RunPlayerInfo();
  void listen(float seconds);

  std::vector<std::function<void()>> waiting_;
  float quietSeconds_ = 0;
  float restSeconds_ = 0;
  int nextService_ = 0;  // they take turns
  bool isPhotoAsked_ = false;
  bool isRecommenderAsked_ = false;
  bool isEventAlertShown_ = false;
};
