#pragma once
#include <cstdint>
#include <string>

struct ConnectAddress {
    std::string IPAddress;  // or a host name
    uint16_t Port = 0;
};
