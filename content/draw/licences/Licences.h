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

/// Cut off at the bottom by a round ground, over whose top it may stand out.
void drawFramed(Canvas& canvas, const Motif& motif);

}  // namespace licences
