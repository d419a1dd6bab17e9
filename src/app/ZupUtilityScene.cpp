#include "engine/Director.h"
#include "engine/Touches.h"
#include "src/app/ZupUtility.h"

Size ZupUtility::getScreenSize() { return director::windowSize(); }

float ZupUtility::getWindowSizeWidth() { return getScreenSize().width; }

float ZupUtility::getWindowSizeHeight() { return getScreenSize().height; }

void ZupUtility::addTargetedDelegateSafely(Node* delegate, int priority, bool swallows) {
  touches::addHandler(delegate, priority, swallows);
}
