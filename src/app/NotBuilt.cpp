#include "src/app/NotBuilt.h"

#include <mutex>
#include <set>
#include <string>

#include "engine/Log.h"

void notBuilt(const char* operation) {
  static std::mutex mutex;
  static std::set<std::string> told;
  const std::lock_guard lock(mutex);
  if (told.insert(operation).second) logLine("not built yet: %s", operation);
}
