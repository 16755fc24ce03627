#pragma once

// Whether the platform shows the game's events now.
class EventBoardManager {
public:
    void Initialize();
    void Open() { isOpen = true; }
    void Close() { isOpen = false; }
    void Reset() { Close(); }

    bool isOpen = false;
    bool isAuto = true;  // they are still to be shown by themselves in this run
};
