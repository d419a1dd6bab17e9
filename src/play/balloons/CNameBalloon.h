#pragma once

#include "engine/Node.h"

class GCharacter;

/// A clerk's name over his head, with a ribbon if he is a special clerk. It is a child of his doll.
class CNameBalloon : public Node {
 public:
  explicit CNameBalloon(const GCharacter& clerk);
};
