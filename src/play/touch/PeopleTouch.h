#pragma once

#include "engine/Geometry.h"

class GCharacter;

// These handle a tap at a point of the window. They return whether a person there has reacted to it.

/// Tries the balloons over people.
bool tapPersonsBalloon(Point point);
/// Tries the people themselves and the names over them.
bool tapPerson(Point point);

// The person who would react to a tap at this point; null if there is none. The first function tries the balloons,
// the second one the people and their names
const GCharacter* balloonOwnerAt(Point point);
const GCharacter* personAt(Point point);
