#pragma once
#include <optional>

#include "runtime/socket/Socket.h"

// In a data folder one game plays at a time. Whoever starts another is shown the window of the first.
class SoleGame {
public:
    static std::optional<SoleGame> Begin();  // none when there is one already: the player has been told
    bool isCalled() const;                   // somebody has started another one; asked each frame

private:
    explicit SoleGame(Descriptor folder);

    Descriptor folder;  // locked while this lives
    Socket calls;
};
