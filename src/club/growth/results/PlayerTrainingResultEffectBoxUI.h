#pragma once
#include "cards/PlayerStat.h"
#include "club/growth/results/GrowthShowUI.h"

class AnimationClip;
class PlayerBase;
class Slider;
class Text;
class TweenValue;
class UnitAddStat;

// What came of a training, or of an upgrade: there the old card turns into the new one.
class PlayerTrainingResultEffectBoxUI : public GrowthShowUI {
public:
    // None without a card.
    static Ref<PlayerTrainingResultEffectBoxUI> Open(const Shared<PlayerBase>& before,
                                                     const Shared<PlayerBase>& trained, PlayerDetailStat stat);
    static Ref<PlayerTrainingResultEffectBoxUI> Open(const Shared<PlayerBase>& before,
                                                     const Shared<PlayerBase>& upgraded);

private:
    static Ref<PlayerTrainingResultEffectBoxUI> OpenForm(const Shared<PlayerBase>& card, bool isUpgrade);
    void ShowTrainings(PlayerBase& card);
    void ShowWayToNextOverall(const PlayerBase& card);
    void ShowOverall(float value);
    void OnTurned();  // the new card is there
    void OnCount();

    Ref<SceneObject> go_Training, go_Upgrade, go_Before, go_Burst, go_Risen;
    Ref<Text> label_StatName, label_StatValue, label_StatDesc, label_Trainings, label_SoFar;
    Ref<Text> label_TrainedOverall, label_ToNext;
    Ref<Slider> slider_ToNext;
    Ref<PlayerCard_Large> uiBefore;
    Ref<Text> label_Class, label_Overall;
    Ref<TweenValue> tween_Overall;
    std::vector<Ref<UnitAddStat>> uiRatings;
    Shared<AnimationClip> trainingClip, upgradeClip;
    int trained = 0;  // the rating that has risen
    int overallBefore = 0, overall = 0;

    FIELDS(GrowthShowUI, go_Training, go_Upgrade, go_Before, go_Burst, go_Risen, label_StatName, label_StatValue,
           label_StatDesc, label_Trainings, label_SoFar, label_TrainedOverall, label_ToNext, slider_ToNext, uiBefore,
           label_Class, label_Overall, tween_Overall, uiRatings, trainingClip, upgradeClip)
    METHODS(OnTurned, OnCount)
};
