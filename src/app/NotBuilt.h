#pragma once

/// Stands for an operation that is still to be written: says so in the log, once, and does nothing.
/// Whoever writes the operation removes the call.
void notBuilt(const char* operation);
