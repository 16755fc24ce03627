#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class Image;
class Text;
namespace Match {
class GameMission;
}

// How many of a match's goals are open, and each of them while it is pressed. No state of a match shows it.
class MissionGamePlayInfoUI : public StatePanel {
public:
    NESTED_ENUM(Type, Attack, Defense)

    class SlotUI : public Record {
    public:
        Ref<SceneObject> go_This;
        Ref<Text> text_Mission;
        Ref<Image> image_Clear;

        FIELDS(Record, go_This, text_Mission, image_Clear)
    };

    void Show(const Match::GameMission& goals);

protected:
    bool IsShownIn(State) const override { return false; }

private:
    void OnPress() { SetDetail(true); }
    void OnRelease() { SetDetail(false); }
    void SetDetail(bool isOn);

    Type type = Type::Attack;
    Ref<SceneObject> uiSummery, uiDetail;
    Ref<Text> text_Count, text_Title;
    Ref<Image> image_Title;
    std::vector<SlotUI> uiSlots;

    FIELDS(StatePanel, type, uiSummery, uiDetail, text_Count, text_Title, image_Title, uiSlots)
    METHODS(OnPress, OnRelease)
};
