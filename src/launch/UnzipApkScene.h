#pragma once

#include "engine/Scene.h"

class Label;
class UnzipUtil;

/// Unpacks the application's resources behind a progress screen, once for each version of the client, and goes on to
/// the title.
class UnzipApkScene : public Layer {
 public:
  /// The title itself when there is nothing to unpack.
  static Scene* scene();

  void onEnter() override;
  void onExit() override;

 private:
  void initUI();
  void unzipApk();
  void updateProgress();
  void setProgressInfo(int count);
  void unzipApkComplete();
  void unzipApkError();
  void changeMenuScene();

  Ptr<Label> percentage_;
  Ptr<UnzipUtil> unzip_;
};
