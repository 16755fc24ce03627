#include "presentation/graphics/environment/EnvSetting.h"

#include "presentation/graphics/Graphics.h"
#include "presentation/graphics/environment/DataTable.h"
#include "presentation/graphics/environment/EnvSetter.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"

namespace Graphics {

RECORD(EnvSetting::TimeStep)
RECORD(EnvSetting)

bool EnvSetting::TimeStep::Read(std::string_view text) {
    return TakeValue(keyTime, text) && TakeValue(changeTime, text) && (text.empty() || TakeValue(period, text));
}

void EnvSetting::Search() {
    setters_ = Stage::All<EnvSetter>();
    Log::Note(Format("{0} Graphics setting : search setter count({1})", tag, setters_.size()));
}

bool EnvSetting::Apply(int step, float change, bool force) {
    if (setters_.empty()) {
        Log::Error(Format("{0} Graphics setting : The setter(s) to apply does not exist!", tag));
        return false;
    }
    step = std::min(std::max(step, 0), stepCount() - 1);
    if (step == stepIndex_ && !force) {
        Log::Warning(Format("{0} Graphics setting : The steps are the same and can not be set! ({1})", tag, step));
        return false;
    }
    stepIndex_ = step;
    const TimeStep* item = stepObject();
    if (!item) {
        Log::Error(Format("{0} Graphics setting : TimeStep object find failed! ({1}/{2})", tag, step, stepCount()));
        return false;
    }
    if (change < 0) change = item->changeTime;
    Log::Note(
        Format("{0} Graphics setting : step({1}), key({2:00}/{3:00}/{4:0}/{5:000}), lerp({6}), change({7}), "
               "count({8})",
               tag, step, quality, weather, item->period, item->timeKey(), item->lerpValue(), change, setters_.size()));
    int key = EnvKey::MakeKey(quality, weather, item->period, item->timeKey());
    for (size_t i = 0; i < setters_.size(); ++i)
        if (setters_[i]) setters_[i]->Setting(key, item->lerpValue(), change);
    return true;
}

bool EnvSetting::Update(float deltaTime) {
    for (size_t i = 0; i < setters_.size(); ++i)
        if (setters_[i]) setters_[i]->Changing(deltaTime);
    return !setters_.empty();
}

}  // namespace Graphics
