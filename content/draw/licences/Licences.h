#pragma once

#include "content/draw/licences/Motifs.h"

namespace licences {

/// How far it has grown: two grades above the one that it is learnt at, and legends.
enum class Grade { basic, better, best, legend };

struct Licence {
  int number;
  Motif motif;
  Grade grade = Grade::basic;
};

const std::vector<Licence>& all();
const Licence& licence(int number);

/// Before its round ground, and with the signs of its grade.
void drawIcon(Canvas& canvas, const Licence& licence);

}  // namespace licences
