#pragma once

class Material;

// He blinks, and one sees how he feels.
class Face {
public:
    // `mood` from -1, grim, to 1, glad.
    void Advance(Material& face, float mood, float seconds);

    float sinceBlink = 0;  // so that no two blink together

private:
    float lids = 0, mood_ = 0;  // as drawn
};
