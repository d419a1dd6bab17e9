#pragma once

#include <string>

#include "src/ui/cZupIcon.h"

/// A picture out of a resource folder that may not be on the device yet: it shows the loading mark, has the picture
/// fetched, and then shows it. What the server doesn't offer may have come with the application. Pictures of several
/// frames side by side are played.
class CDownloadObjIcon : public Node {
 public:
  struct Picture {
    std::string folder;  // with its leading "/"
    std::string file;
    Point position = {};
    Point anchor = {0.5f, 0.5f};
    int frames = 1;
    int frameMilliseconds = 0;
    float scale = 1;
    int opacity = 255;
    Color color = {255, 255, 255};
  };

  CDownloadObjIcon() = default;
  explicit CDownloadObjIcon(const Picture& picture) { setObject(picture); }
  ~CDownloadObjIcon() override;

  void setObject(const Picture& picture);
  /// Null while it is on its way.
  Sprite* sprite() const { return sprite_; }

 private:
  bool isOffered() const;
  void build();
  void askAgain();

  float untilNextTry_ = 5;

  Picture picture_;
  Ptr<cZupIcon> icon_;
  Ptr<Sprite> sprite_;
};
