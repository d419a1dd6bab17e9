#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/Node.h"

/// Shows hints and questions that the player hasn't asked for, at moments when they don't disturb.
class Prompts : public Node {
 public:
  static constexpr int sceneTag = 440;

  void onEnter() override;
  bool touchBegan(const Touch&) override;

  /// Calls `showPrompt` when the player has had only the shop in front of him for a while, and hasn't touched the
  /// screen for some seconds. It can then open its window. Only one window opens at a time.
  void queuePrompt(std::function<void()> showPrompt);
  /// Whether a prompt is waiting and the quiet time has begun.
  bool isPromptDue() const { return quietSeconds_ > 0 && !queuedPrompts_.empty(); }

  /// Starts to look every three seconds for a service that has furniture but no clerk, and to hint at it.
  void schedulePlayerInfo();
  void unschedulePlayerInfo();

  // Called once a frame in the player's own shop. At level 4, they ask for his photo and who recommended the game.
  void PhotoAddCheck();
  void RecommendCheck();
  /// Remembers that the player has told who recommended the game to him, or has declined to.
  static void rememberRecommenderAnswered();
  /// Remembers that the player has a photo, so that he isn't asked for one any more.
  void SavePhotoState();

  // An event's notice. It appears only in the player's own shop, and some hours after he has answered the last one.
  void setEventSystemAlert(const std::string& title, const std::string& text, const std::string& link, int type);
  void showEventSystemAlert();
  /// Handles the notice's buttons. Button 0, the first one, opens the event's page.
  void alertView(int button);
  static void rememberEventAnswered();

 private:
  /// Hints at a service that has furniture but no clerk.
  void RunPlayerInfo();
  void showQueuedPrompt(float seconds);

  std::vector<std::function<void()>> queuedPrompts_;
  float quietSeconds_ = 0;
  float untouchedSeconds_ = 0;
  int nextService_ = 0;  // index of the service to check first, so that the hints take turns
  bool isPhotoPromptQueued_ = false;
  bool isRecommenderPromptQueued_ = false;
  bool isEventAlertShown_ = false;
};
