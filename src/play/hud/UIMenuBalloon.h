#pragma once

#include "engine/Node.h"
#include "src/app/NotBuilt.h"

/// Tells at which level which menu opens.
class UIMenuBalloon : public Node {
 public:
};
