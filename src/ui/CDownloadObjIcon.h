#pragma once

#include <string>

#include "src/ui/cZupIcon.h"

/// A picture from a resource folder that may not be on the device yet. It shows a loading mark until the picture is
/// downloaded. If the resource server doesn't offer the picture, the one that came with the application is used. A
/// picture of several frames side by side is played as an animation.
class CDownloadObjIcon : public Node {
 public:
  struct Picture {
    std::string folder;  // begins with "/"
    std::string file;
    Point position = {};
    Point anchor = {0.5f, 0.5f};
    int frameCount = 1;  // how many frames the picture contains, side by side
    int frameMilliseconds = 0;
    float scale = 1;
    int opacity = 255;
    Color color = {255, 255, 255};  // white shows the picture's own colours
  };

  CDownloadObjIcon() = default;
  explicit CDownloadObjIcon(const Picture& picture) { setObject(picture); }
  ~CDownloadObjIcon() override;

  void setObject(const Picture& picture);
  /// Null until the picture is loaded.
  Sprite* sprite() const { return sprite_; }

 private:
  bool isPictureOnServer() const;
  void createIcon();
  void retryDownload();

  float secondsUntilRetry_ = 5;  // doubled after each attempt

  Picture picture_;
  Ptr<cZupIcon> icon_;
  Ptr<Sprite> sprite_;
};
