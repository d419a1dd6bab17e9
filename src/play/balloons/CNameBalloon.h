#pragma once

#include "engine/Node.h"

class GCharacter;

/// Shows a clerk's name over the clerk's head. Special clerks, who earn more than others, also have a ribbon there.
/// The balloon is a child of the clerk's doll, so it moves with the clerk.
class CNameBalloon : public Node {
 public:
  explicit CNameBalloon(const GCharacter& clerk);
};
