#pragma once
#include <string>

// A component that writes something on the screen: how the driver reads what a player reads.
class ShowsText {
public:
    virtual ~ShowsText() = default;
    virtual std::string ShownText() const = 0;
};
