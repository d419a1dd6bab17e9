#include "engine/Log.h"

#include <cstdarg>
#include <cstdio>

namespace {

FILE* output = stderr;

}  // namespace

void logTo(const std::string& diskPath) {
  // "a" appends to the file, and "e" closes it in programs that the game starts.
  if (FILE* file = std::fopen(diskPath.c_str(), "ae")) output = file;
  else logLine("log not writable: %s", diskPath.c_str());
}

void logLine(const char* format, ...) {
  va_list arguments;
  va_start(arguments, format);
  flockfile(output);  // so that lines from several threads don't mix
  std::vfprintf(output, format, arguments);
  std::fputc('\n', output);
  std::fflush(output);
  funlockfile(output);
  va_end(arguments);
}
