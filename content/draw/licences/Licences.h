#pragma once

#include "content/draw/licences/Motifs.h"

namespace licences {

/// The grade of a licence. `basic` is the grade at which it is learnt, `better` and `best` are the two grades above
/// it, and `legend` is for legendary licences.
enum class Grade { basic, better, best, legend };

struct Licence {
  int number;
  Motif motif;
  Grade grade = Grade::basic;
};

const std::vector<Licence>& all();
const Licence& licence(int number);

/// Draws the motif on its round background, with the signs of the grade.
void drawIcon(Canvas& canvas, const Licence& licence);

}  // namespace licences
