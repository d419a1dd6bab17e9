#pragma once

#include "engine/Geometry.h"

class GCharacter;

// These handle a tap at a point of the window. They return whether a person there has reacted to it.

/// Tries the balloons over people.
bool tapPersonsBalloon(Point point);
/// Tries the people themselves and the names over them.
bool tapPerson(Point point);

// The person who would react to such a tap; null if there is none
const GCharacter* personWithBalloonAt(Point point);
const GCharacter* personAt(Point point);
