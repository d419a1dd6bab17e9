#pragma once

#include "engine/Geometry.h"

class GCharacter;

// Whether somebody answers a tap at that point of the window: he wants something, or has something to tell

/// On what he says or thinks.
bool tapPersonsBalloon(Point point);
/// On himself, or on his name.
bool tapPerson(Point point);

// Who that is, null without one
const GCharacter* whoseBalloonIsAt(Point point);
const GCharacter* whoStandsAt(Point point);
