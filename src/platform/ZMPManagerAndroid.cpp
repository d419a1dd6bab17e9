#include "src/platform/ZMPManagerAndroid.h"

#include "engine/Java.h"

namespace {

constexpr char bridge[] = "com/zupzup/VANTORELLE/JNIDrxMgr";

}  // namespace

ZMPManagerAndroid* ZMPManagerAndroid::getInstance() {
  static ZMPManagerAndroid manager;
  return &manager;
}

std::string ZMPManagerAndroid::getClientVersion() const {
  return java::callStatic<std::string>(bridge, "getClientVersion");
}
