#pragma once
#include <string>

// How to speak with certain servers, as whoever runs them tells it. Both texts are PEM.
struct TlsInvitation {
    std::string certificate;  // the only one to trust
    std::string pass;         // one of our own with its key, for servers that let in nobody without

    // They travel as one text: a pass stands behind the certificate.
    static TlsInvitation Read(const std::string& text);
    std::string Text() const { return certificate + pass; }
};
