#pragma once

#include "engine/Canvas.h"
#include "engine/Node.h"

/// A node that cuts off everything outside its own size when it is drawn.
class ClippedNode : public Node {
 public:
  explicit ClippedNode(Size size) { setSize(size); }

  void drawWithChildren(Canvas& canvas, const Transform& parentToWindow) override {
    canvas.beginClip(size(), parentToWindow * toParent());
    Node::drawWithChildren(canvas, parentToWindow);
    canvas.endClip();
  }
};
