#pragma once
#include "facts/match/DataManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

// What a match has earned in its mode. It stands beside the experience.
class IMatchResultPageUI : public UIBase {
public:
    virtual void Apply(const Match::DataManager& match) {}

    Action<> onOpenDetailBox;

private:
    void OnClickDetail() {
        AppSound::PlayUISound(UIEffectSound::Ok);
        onOpenDetailBox();
    }

    FIELDS(UIBase)
    METHODS(OnClickDetail)
};
