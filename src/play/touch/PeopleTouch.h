#pragma once

#include "engine/Geometry.h"

/// Whether somebody under that point of the window, or his balloon, answers a tap: he wants something, or has something
/// to tell.
bool tapPerson(Point point);
