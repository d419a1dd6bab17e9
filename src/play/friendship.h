#pragma once

/// An order of clothes brings the friend closer who gets it; the server hears of it too.
void createRandomViralPoint(int userId);
