#include "runtime/socket/TlsInvitation.h"

TlsInvitation TlsInvitation::Read(const std::string& text) {
    const size_t second = text.find("-----BEGIN", text.find("-----END"));
    return {text.substr(0, second), second == text.npos ? "" : text.substr(second)};
}
