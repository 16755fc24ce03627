#pragma once
#include "presentation/graphics/environment/EnvSetting.h"
#include "runtime/object/Component.h"

// Holds a scene's times of light, and moves their fades.
class Graphics_EnvSetting : public Component {
public:
    Graphics::EnvSetting setting;

    // For a show of lights that drives itself: how far it is, and how long its next change takes.
    int stepIndex() const { return stepIndex_; }
    float changeTime() const { return changeTime_; }
    float nextTime() const { return nextTime_; }
    float playTime() const { return playTime_; }

    void Apply(int step, bool force);                                // finds the setters anew, and takes changeTime
    void Apply(int step, float nxtTime, float chgTime, bool force);  // sets the times for it, and changes nothing
    void Break();

protected:
    void OnCreated() override;
    void OnFrame() override;
    void OnRemoved() override;

private:
    int stepIndex_ = 0;
    float changeTime_ = 0, nextTime_ = 0, playTime_ = 0;

    FIELDS(Component, setting)
};
