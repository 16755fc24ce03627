#pragma once

// Frees requests whose answer is long overdue, so that the player can ask again.
class PacketChecker {
public:
    // Each second of game time.
    void Check() const;
    void OnPaused(bool paused);
    // Frees every request, and the screen that waits for their answers.
    static void UnlockAll();

    float normalTime = 30;  // seconds without an answer or a new request

private:
    bool pauseState = false;
};
