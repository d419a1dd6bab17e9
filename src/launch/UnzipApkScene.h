#pragma once

#include "engine/Scene.h"

class Label;
class Sprite;
class UnzipUtil;

/// Unpacks the application's resources, once for each version of the client, and then opens the title. The unpacking
/// starts when the object is created. If it isn't finished when the scene is shown, the player sees the progress.
class UnzipApkScene : public Layer {
 public:
  UnzipApkScene();

  /// Returns a scene that shows the progress, or the title if everything is already unpacked.
  Scene* scene();

  void onEnter() override;

 private:
  void initUI();
  void unzipApk();
  void updateProgress();
  /// `count` is the number of files that are unpacked.
  void setProgressInfo(int count);
  void unzipApkComplete();
  void unzipApkError();

  Ptr<Sprite> statusPicture_;
  Ptr<Label> percentLabel_;
  Ptr<UnzipUtil> unpacker_;  // null if there is nothing to unpack, or if it has failed
};
