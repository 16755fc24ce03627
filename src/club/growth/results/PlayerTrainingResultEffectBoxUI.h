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

    void OfferNext(int text, const PlayerBase& card, Action<> onNext);  // beside OK: that one's training

private:
    static Ref<PlayerTrainingResultEffectBoxUI> OpenForm(const Shared<PlayerBase>& card, bool isUpgrade);
    void ShowOverall(float value);
    void OnTurned();  // the new card is there
    void OnCount();
    void OnClickNext();

    Ref<SceneObject> go_Training, go_Upgrade, go_Before, go_Burst, go_End, go_EndOrNext;
    Ref<Text> label_StatName, label_StatValue, label_StatDesc, label_Next;
    Ref<PlayerCard_Large> uiBefore;
    Ref<Text> label_Class, label_Overall;
    Ref<TweenValue> tween_Overall;
    std::vector<Ref<UnitAddStat>> uiRatings;
    Shared<AnimationClip> trainingClip, upgradeClip;
    int overallBefore = 0, overall = 0;
    Action<> onClickNext;

    FIELDS(GrowthShowUI, go_Training, go_Upgrade, go_Before, go_Burst, go_End, go_EndOrNext, label_StatName,
           label_StatValue, label_StatDesc, label_Next, uiBefore, label_Class, label_Overall, tween_Overall, uiRatings,
           trainingClip, upgradeClip)
    METHODS(OnTurned, OnCount, OnClickNext)
};
