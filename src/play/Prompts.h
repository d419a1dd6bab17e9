#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/Node.h"

/// Shows hints and questions that the player hasn't asked for, at moments when they don't disturb.
class Prompts : public Node {
 public:
  static constexpr int screenState = 440;  // the tag by which callIfOpen() finds this node

  void onEnter() override;
  bool touchBegan(const Touch&) override;

  /// Calls `showPrompt` when the player has had only the shop in front of him for a while, and hasn't touched the
  /// screen for some seconds. It can then open its window. Only one window opens at a time.
  void queuePrompt(std::function<void()> showPrompt);
  /// Whether a prompt will open soon: one is waiting, and the quiet time before it has begun.
  bool isPromptComing() const { return quietSeconds_ > 0 && !queuedPrompts_.empty(); }

  /// Starts to look every three seconds for a service that has furniture but no clerk, and to hint at it.
  void schedulePlayerInfo();
  /// Stops these hints.
  void unschedulePlayerInfo();

  /// Asks the player for his photo when he is at level 4. Called once a frame in his own shop.
  void PhotoAddCheck();
  /// Asks the player who recommended the game to him, when he is at level 4. Called once a frame in his own shop.
  void RecommendCheck();
  /// Remembers that the player has told who recommended the game to him, or has declined to.
  static void rememberRecommenderAnswered();
  /// Remembers that the player has a photo, so that he isn't asked for one any more.
  void SavePhotoState();

  /// Stores a notice about an event, unless the player has answered another one in the last seven hours.
  void setEventSystemAlert(const std::string& title, const std::string& text, const std::string& link, int type);
  /// Shows the stored notice about an event, if there is a new one.
  void showEventSystemAlert();
  /// Handles the buttons of the notice about an event. Button 0, the first one, opens the event's page.
  void alertView(int button);
  /// Remembers when the player has answered the notice.
  static void rememberEventAnswered();

 private:
  /// Hints at one service that has furniture but no clerk, if there is any.
  void RunPlayerInfo();
  void showQueuedPrompt(float seconds);

  std::vector<std::function<void()>> queuedPrompts_;
  float quietSeconds_ = 0;
  float secondsSinceTouch_ = 0;
  int nextServiceIndex_ = 0;  // index of the service to check first, so that the hints take turns
  bool isPhotoPromptQueued_ = false;
  bool isRecommenderPromptQueued_ = false;
  bool isEventAlertShown_ = false;
};
