#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

struct TrainingData;

/// A friend is being asked for a job: tells what will come of it, and leads back to his shop.
class PopupTrainingStart : public UIBase {
 public:
  static constexpr int sceneTag = inFront::jobRequest;

  static void open(const TrainingData& job);

  /// He has been asked. The hearts for it are seen in his shop, as soon as that is in front.
  static void succeed();
  /// He hasn't: the player is told, and can choose again.
  static void fail();

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  explicit PopupTrainingStart(const TrainingData& job);
  void progress();
  void showGauge();

  Ptr<Sprite> gauge_;
  float fullWidth_ = 0;
  float progress_ = 0;
  bool hasSucceeded_ = false;
};
