#pragma once

#include <string>
#include <vector>

#include "engine/Canvas.h"
#include "engine/Node.h"
#include "engine/Texture.h"

/// Sparks that fly away from the node's position and fade. The node removes itself after the last one. A property
/// list describes them:
///   image: a file in the folder of the list
///   count: the number of sparks
///   seconds: the time in which the sparks appear, one after the other; with 0, all appear at once
///   life: how long each spark can be seen, in seconds
///   speed: the highest speed, in points per second; the slowest sparks have half of it
///   gravity: in points per second squared
///   startSize, endSize: in points
class Particles : public Node {
 public:
  /// Returns null if the list or its image can't be read.
  static Particles* fromFile(const std::string& plistFile);

  void onEnter() override;

 protected:
  void draw(Canvas& canvas, const Transform& toWindow) override;

 private:
  struct Spark {
    Point position;
    Point velocity;
    Color color;
    float age;  // in seconds since the spark has appeared; below 0 until then
  };

  void updateSparks(float seconds);

  Ptr<Texture> texture_;
  std::vector<Spark> sparks_;
  float sparkLifeSeconds_ = 1;
  float gravity_ = 0;
  float startSize_ = 0;
  float endSize_ = 0;
};
