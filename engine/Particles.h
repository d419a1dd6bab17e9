#pragma once

#include <string>
#include <vector>

#include "engine/Canvas.h"
#include "engine/Node.h"
#include "engine/Texture.h"

/// Sparks that fly from where it stands, each fading and shrinking as it goes; when the last is gone it takes itself
/// off the stage. A property list describes them:
///   image, count, seconds (how long new ones come, 0 for one burst), life, speed, gravity (points and seconds),
///   startSize, endSize (points).
class Particles : public Node {
 public:
  /// Null when the list or its image cannot be read.
  static Particles* fromFile(const std::string& plistFile);

  void onEnter() override;

 protected:
  void draw(Canvas& canvas, const Transform& toWindow) override;

 private:
  struct Spark {
    Point place;
    Point speed;
    Color color;
    float age;  // below 0 while it waits for its turn
  };

  void fly(float seconds);

  Ptr<Texture> texture_;
  std::vector<Spark> sparks_;
  float life_ = 1;
  float gravity_ = 0;
  float startSize_ = 0;
  float endSize_ = 0;
};
