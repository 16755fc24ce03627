#pragma once
#include <cstdint>

// Tells whether the object behind a reference still lives: each object holds a slot, and the slot's
// generation rises when the object ends. A check is one load; nothing is counted.
inline constexpr uint32_t maxLives = 1u << 22;
extern uint32_t lifeGeneration[maxLives];  // slot 0 stays 0: the empty life

struct Life {
    uint32_t slot = 0, generation = 1;

    bool alive() const { return lifeGeneration[slot] == generation; }
    bool operator==(const Life&) const = default;
};

// A base for what references may point at. A copy is another object, so it takes a life of its own.
class Lives {
public:
    Lives();
    Lives(const Lives&) : Lives() {}
    Lives& operator=(const Lives&) { return *this; }
    ~Lives() { EndLife(); }

    Life life() const { return life_; }

protected:
    void EndLife();  // from here on, every reference to this object reads as empty

private:
    Life life_;
};
