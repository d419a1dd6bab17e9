#include "engine/Log.h"

#include <cstdarg>
#include <cstdio>

void logLine(const char* format, ...) {
  va_list arguments;
  va_start(arguments, format);
  flockfile(stderr);  // one line stays one line, whoever else is writing
  std::vfprintf(stderr, format, arguments);
  std::fputc('\n', stderr);
  std::fflush(stderr);
  funlockfile(stderr);
  va_end(arguments);
}
