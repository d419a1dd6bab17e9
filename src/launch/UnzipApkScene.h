#pragma once

#include "engine/Scene.h"

class Label;
class Sprite;
class UnzipUtil;

/// Unpacks the application's resources when a new version of the game is started for the first time, and then opens
/// the title screen. The unpacking starts in the constructor. If it takes longer than the logos, the player sees its
/// progress.
class UnzipApkScene : public Layer {
 public:
  UnzipApkScene();

  /// Returns the scene to show next: the title screen if everything is unpacked, otherwise a scene with the progress.
  Scene* scene();

  void onEnter() override;

 private:
  void initUI();
  void unzipApk();
  void updateProgress();
  /// Shows the progress in per cent. `count` is the number of files that are already unpacked.
  void setProgressInfo(int count);
  void unzipApkComplete();
  void unzipApkError();

  Ptr<Sprite> statusPicture_;
  Ptr<Label> percentLabel_;
  Ptr<UnzipUtil> unpacker_;  // null if there is nothing to unpack, or if it has failed
};
