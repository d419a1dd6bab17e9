#pragma once

#include "engine/Scene.h"

class Label;
class Sprite;
class UnzipUtil;

/// Unpacks the application's resources, once for each version of the client, and goes on to the title. It begins as
/// soon as it is made, and has a progress screen for when it is shown before it is done.
class UnzipApkScene : public Layer {
 public:
  UnzipApkScene();

  /// Shows it, or the title itself when there is nothing left to unpack.
  Scene* scene();

  void onEnter() override;

 private:
  void initUI();
  void unzipApk();
  void updateProgress();
  void setProgressInfo(int count);
  void unzipApkComplete();
  void unzipApkError();

  Ptr<Sprite> status_;
  Ptr<Label> percentage_;
  Ptr<UnzipUtil> unzip_;  // until it fails
};
