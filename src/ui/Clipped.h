#pragma once

#include "engine/Canvas.h"
#include "engine/Node.h"

/// A node that cuts off everything outside its own size when it is drawn.
class Clipped : public Node {
 public:
  explicit Clipped(Size size) { setSize(size); }

  void visit(Canvas& canvas, const Transform& parentToWindow) override {
    canvas.beginClip(size(), parentToWindow * toParent());
    Node::visit(canvas, parentToWindow);
    canvas.endClip();
  }
};
