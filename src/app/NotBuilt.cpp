#include "src/app/NotBuilt.h"

#include <set>
#include <string>

#include "engine/Log.h"

void notBuilt(const char* operation) {
  static std::set<std::string> told;
  if (told.insert(operation).second) logLine("not built yet: %s", operation);
}
