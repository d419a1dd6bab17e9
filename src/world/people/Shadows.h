#pragma once

#include "engine/Node.h"
#include "engine/Texture.h"

/// What people cast on the floor, on the map between it and them: all in one go, with one picture. Who sits or lies
/// has none, as his chair has its own.
class Shadows : public Node {
 public:
  Shadows();

 protected:
  void draw(Canvas& canvas, const Transform& toWindow) override;

 private:
  const Ptr<Texture> picture_;
};
