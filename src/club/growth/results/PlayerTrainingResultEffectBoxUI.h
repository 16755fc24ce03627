#pragma once
#include "cards/PlayerStat.h"
#include "club/growth/results/GrowthShowUI.h"

class AnimationClip;
class PlayerBase;
class Text;
class TweenValue;
class UnitAddStat;

// What came of a training, or of an upgrade: there the old card turns into the new one.
class PlayerTrainingResultEffectBoxUI : public GrowthShowUI {
public:
    // None without a card.
    static Ref<PlayerTrainingResultEffectBoxUI> Open(const Shared<PlayerBase>& card, PlayerDetailStat trained);
    static Ref<PlayerTrainingResultEffectBoxUI> Open(const Shared<PlayerBase>& before,
                                                     const Shared<PlayerBase>& upgraded);

private:
    static Ref<PlayerTrainingResultEffectBoxUI> OpenForm(const Shared<PlayerBase>& card, bool isUpgrade);
    void ShowOverall(float value);
    void OnTurned();  // the new card is there
    void OnCount();

    Ref<SceneObject> go_Training, go_Upgrade, go_Before, go_Burst;
    Ref<Text> label_StatName, label_StatValue, label_StatDesc;
    Ref<PlayerCard_Large> uiBefore;
    Ref<Text> label_Class, label_Overall;
    Ref<TweenValue> tween_Overall;
    std::vector<Ref<UnitAddStat>> uiRatings;
    Shared<AnimationClip> trainingClip, upgradeClip;
    int overallBefore = 0, overall = 0;

    FIELDS(GrowthShowUI, go_Training, go_Upgrade, go_Before, go_Burst, label_StatName, label_StatValue, label_StatDesc,
           uiBefore, label_Class, label_Overall, tween_Overall, uiRatings, trainingClip, upgradeClip)
    METHODS(OnTurned, OnCount)
};
