#pragma once
#include <vector>

#include "presentation/graphics/environment/EnvKey.h"
#include "runtime/object/Record.h"
#include "runtime/object/Ref.h"

namespace Graphics {
class EnvSetter;

// When a scene has which light. In a match each step is a half inning.
struct EnvSetting : Record {
    struct TimeStep : Record {
        float keyTime = 0;     // a time of the tables, or between two
        float changeTime = 0;  // seconds
        int period = 0;

        int timeKey() const { return int(keyTime); }
        float lerpValue() const { return keyTime - float(timeKey()); }
        bool Read(std::string_view text);  // "2.5 20", and the period after them

        FIELDS(Record, keyTime, changeTime, period)
    };

    EnvKey cfgKey;  // its name in the log
    int quality = 0, weather = 0;
    std::vector<TimeStep> timeSteps;

    int stepCount() const { return int(timeSteps.size()); }
    int stepIndex() const { return stepIndex_; }
    const TimeStep* Item(int i) const { return i >= 0 && i < stepCount() ? &timeSteps[size_t(i)] : nullptr; }
    const TimeStep* stepObject() const { return Item(stepIndex_); }
    const std::vector<Ref<EnvSetter>>& setters() const { return setters_; }

    void Search();  // for the setters of all that is loaded
    bool Apply(int step, float change, bool force);
    bool Update(float deltaTime);

private:
    int stepIndex_ = 0;
    std::vector<Ref<EnvSetter>> setters_;

    FIELDS(Record, cfgKey, quality, weather, timeSteps)
};

}  // namespace Graphics
