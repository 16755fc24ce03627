#pragma once
#include "runtime/object/Component.h"

class InputField;
class Text;

// Watches the game that tools/match plays for a seed: tools/gallery watch.
class GalleryWatch : public Component {
public:
    void OnSeed();
    void OnSpeed(float scale);

protected:
    void OnStarted() override;
    void OnStep() override;
    void OnFrame() override;
    void OnLateFrame() override;
    void OnRemoved() override;

private:
    void ShowStanding();

    static inline int seed = 1;  // it outlasts the scene, which is loaded anew for each game
    Ref<InputField> input_Seed;
    Ref<Text> text_Standing;
    std::array<int, 8> shown{};

    FIELDS(Component, input_Seed, text_Standing)
    METHODS(OnSeed, OnSpeed)
};
