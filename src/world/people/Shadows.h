#pragma once

#include "engine/Node.h"
#include "engine/Texture.h"

/// Draws the shadows of all people, above the floor and below the people. People who sit or lie have none, because
/// the furniture already has a shadow.
class Shadows : public Node {
 public:
  Shadows();

 protected:
  void draw(Canvas& canvas, const Transform& toWindow) override;

 private:
  const Ptr<Texture> picture_;
};
