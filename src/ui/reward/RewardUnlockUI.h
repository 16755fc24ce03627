#pragma once
#include "facts/locks/ContentsLock.h"
#include "ui/reward/RewardStepUI.h"

class ClipAnimation;
class Text;

// The first part of the game that the new level opens.
class RewardUnlockUI : public RewardStepUI {
public:
    struct SetInfo : Words {
        bool isValid() const { return !lst.empty(); }
        void Add(const std::vector<ContentsLock::LockData>& opened);  // the first that can be entered

        std::vector<ContentsLock::LockData> lst;
    };

    void Apply(const SetInfo& setInfo);
    bool isPlayEnd() const override;

private:
    Ref<ClipAnimation> anim;
    Ref<Text> label_Name, label_RewardDesc;

    FIELDS(RewardStepUI, anim, label_Name, label_RewardDesc)
};
