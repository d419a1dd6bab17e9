#pragma once

#include <msgpack.hpp>
#include <string>

/// Returns the bytes that the server would send for this value.
template <class T>
std::string packed(const T& value) {
  msgpack::sbuffer buffer;
  msgpack::pack(buffer, value);
  return {buffer.data(), buffer.size()};
}

/// Returns the bytes of a reply to a request of this mode.
template <class Code, class Data>
std::string packedReply(const std::string& mode, const Code& code, const Data& data) {
  msgpack::sbuffer buffer;
  msgpack::packer packer(buffer);
  packer.pack_map(3).pack("retCode").pack(code).pack("rdata").pack(mode).pack("data").pack(data);
  return {buffer.data(), buffer.size()};
}
