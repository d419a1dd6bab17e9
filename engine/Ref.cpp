#include "engine/Ref.h"

#include <vector>

namespace {

/// Objects without a holder, or new. Never freed: statics that hold engine objects are destroyed after it.
std::vector<Ref*>& unheld() {
  static auto& list = *new std::vector<Ref*>;
  return list;
}

}  // namespace

Ref::Ref() { awaitEndOfFrame(); }

Ref::~Ref() {
  if (weakMark_) weakMark_->object = nullptr;
}

void Ref::awaitEndOfFrame() {
  if (awaitsEndOfFrame_) return;
  awaitsEndOfFrame_ = true;
  unheld().push_back(this);
}

WeakMark* Ref::weakMark() {
  if (!weakMark_) weakMark_ = new WeakMark{this};
  return weakMark_;
}

void WeakMark::unwatch() {
  if (--watchers > 0) return;
  if (object) object->weakMark_ = nullptr;
  delete this;
}

void Ref::endFrame() {
  // An object that goes may let go of others, which then join the end of the list.
  for (size_t i = 0; i < unheld().size(); ++i) {
    Ref* object = unheld()[i];
    // One that goes stays marked: whoever holds it during its own destruction does not list it again.
    if (object->holders_ == 0) delete object;
    else object->awaitsEndOfFrame_ = false;
  }
  unheld().clear();
}
