#include "src/features/staff/PopupTrainingQustion.h"

#include "src/ui/Screen.h"

namespace {

const Screen helpPage({.state = inFront::helpPage, .open = [](const Screen::Arguments& to) {
                         Screen::popUp(PopupTrainingQustion::create(to[0]), inFront::question);
                       }});

}  // namespace
