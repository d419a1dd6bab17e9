#pragma once

#include "engine/Node.h"

class GCharacter;

/// A clerk's name over his head, with a ribbon behind it for somebody special. It stands on his doll.
class CNameBalloon : public Node {
 public:
  explicit CNameBalloon(const GCharacter& clerk);
};
