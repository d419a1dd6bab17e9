#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

struct TrainingData;

/// A pop-up that is shown while a friend is being asked for a job. It says when the player can collect the pay. After
/// a moment it closes by itself, and the friend's shop is in front again.
class PopupTrainingStart : public UIBase {
 public:
  static constexpr int screenState = inFront::jobRequest;

  static void open(const TrainingData& job);

  /// Call this when the request has succeeded. The player then sees the hearts that asking a friend has earned, as
  /// soon as the friend's shop is in front.
  static void onRequestSucceeded();
  /// Call this when the request has failed. The player is told, and can choose a job again.
  static void onRequestFailed();

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  explicit PopupTrainingStart(const TrainingData& job);
  void advanceGauge();
  void showGauge();

  Ptr<Sprite> gauge_;
  float gaugeWidth_ = 0;
  float progress_ = 0;
  bool hasSucceeded_ = false;
};
