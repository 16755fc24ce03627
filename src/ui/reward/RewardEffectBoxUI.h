#pragma once
#include "ui/reward/RewardExpUI.h"
#include "ui/reward/RewardItemUI.h"
#include "ui/reward/RewardUnlockUI.h"

// Shows step by step what the player has earned: experience, a level's gift, a mission's reward, what the level opens.
// A step that has nothing to show is passed over.
class RewardEffectBoxUI : public UIBase {
public:
    enum class Type { None, Exp, LevelUpReward, MissionReward, ContentsUnlock, Finish };

    struct SetInfo {
        // The first step and what follows from it: the gauge, the gift of a new level, what that level opens.
        void SetExp(int descID, int64_t gained, int64_t prevExp, int startLevel, int endLevel);
        void SetLevelUp();
        Type startType() const;
        Type GetNextType(Type type) const;
        std::string GetTitle(Type type) const;
        std::string GetDesc(Type type) const;

        RewardExpUI::SetInfo expSetInfo;
        RewardItemUI::SetInfo levelUpSetInfo, missionSetInfo;
        RewardUnlockUI::SetInfo unlockSetInfo;
    };

    static Ref<RewardEffectBoxUI> Open(const SetInfo& setInfo, Action<> onClose = {});  // none with nothing to show
    static void TellNewLevels();  // that rose where nobody watched: in a run of games, by a letter
    static bool IsActive();
    static void Close();
    static const Event<>& onSeen();  // the player has closed it

    void Init() override;
    void OnBackKey() override { OnClickClose(); }

protected:
    void OnFrame() override;

private:
    void Apply(const SetInfo& setInfo);
    void ChangeState(Type next);
    Ref<RewardStepUI> PageOf(Type type) const;
    void OnClickTouch();
    void OnClickClose();

    SetInfo mSetInfo;
    Action<> onClose;
    Type state = Type::None;
    Ref<Text> label_Title, label_Desc;
    Ref<SceneObject> go_TouchHint;
    Ref<RewardExpUI> uiExp;
    Ref<RewardItemUI> uiLevelUp, uiMission;
    Ref<RewardUnlockUI> uiUnlock;

    FIELDS(UIBase, label_Title, label_Desc, go_TouchHint, uiExp, uiLevelUp, uiMission, uiUnlock)
    METHODS(OnClickTouch, OnClickClose)
};
