#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Button;
class PlayerBase;
class PlayerDetailSkillSelectUI;
class PointSumUI;
class Text;

// A card's page of skills, in its detail box and on the skill screen: pick one and raise it with skill points. Its
// owner sends the request.
class PlayerDetailMentoringUI : public UIBase {
public:
    static void ShowLevelUp(int cardUID, int slotIdx);  // on every page that shows that card

    void Init() override;
    void Apply(const Shared<PlayerBase>& card, bool isMine);  // or none
    void RefreshSP() { Pick(none); }                          // the wallet has changed
    void OnActiveLevelUp(int slot, bool isOn);

    Action<int> onClickSkillLevelUp;  // with the slot

private:
    static constexpr int none = -1;
    struct LevelUp {
        int cardUID = 0, slotIdx = 0;
    };
    static Event<const LevelUp&>& LevelUps();

    void Pick(int slot);  // or none
    int PriceOf(int slot) const;
    void OnClickLevelUpSlot(int slot);
    void OnClickSkillLevelUp();

    std::vector<Ref<PlayerDetailSkillSelectUI>> uiSlots;
    Ref<PointSumUI> uiSP;
    Ref<SceneObject> go_Slots, go_NoCard, go_Disactive, go_Other;
    Ref<Text> text_Desc;
    Ref<Button> button_LevelUp;
    Shared<PlayerBase> pBase;
    int slotIdx = none;

    FIELDS(UIBase, uiSlots, uiSP, go_Slots, go_NoCard, go_Disactive, go_Other, text_Desc, button_LevelUp)
    METHODS(OnClickSkillLevelUp)
};
