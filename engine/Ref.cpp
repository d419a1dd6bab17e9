#include "engine/Ref.h"

#include <vector>

namespace {

/// New objects, and those that no Ptr holds any more. The list is never freed, because static variables may release
/// engine objects at the very end of the process.
std::vector<Ref*>& objectsToCheck() {
  static auto& list = *new std::vector<Ref*>;
  return list;
}

}  // namespace

Ref::Ref() { checkAtEndOfFrame(); }

Ref::~Ref() {
  if (weakMark_) weakMark_->object = nullptr;
}

void Ref::checkAtEndOfFrame() {
  if (isCheckedAtEndOfFrame_) return;
  isCheckedAtEndOfFrame_ = true;
  objectsToCheck().push_back(this);
}

WeakMark* Ref::weakMark() {
  if (!weakMark_) weakMark_ = new WeakMark{this};
  return weakMark_;
}

void WeakMark::unwatch() {
  if (--watcherCount > 0) return;
  if (object) object->weakMark_ = nullptr;
  delete this;
}

void Ref::destroyUnheldObjects() {
  // When an object is destroyed, it may release others. These are added to the end of the list.
  for (size_t i = 0; i < objectsToCheck().size(); ++i) {
    Ref* object = objectsToCheck()[i];
    // For an object that is being destroyed, isCheckedAtEndOfFrame_ stays true. Otherwise a Ptr that holds it during
    // its destruction would add it to the list again.
    if (object->holderCount_ == 0) delete object;
    else object->isCheckedAtEndOfFrame_ = false;
  }
  objectsToCheck().clear();
}
