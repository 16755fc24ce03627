#pragma once
#include "facts/today/PickData.h"
#include "facts/today/TodayStateType.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class PlayerCard_Normal;
class Text;

// What a day is to its pick. Early: picks aren't open yet. Timeout: the games have begun.
ENUM(Today1PickState, Rest, Past_Unselect, Past_Select, Current_Early_Unselect, Current_Timely_Unselect,
     Current_Timely_Select, Current_Timeout_Unselect, Current_Timeout_Select, Future_Unselect)

// A day of the week: in whom the user believed, or what he can do about it.
class Today1PickLobbySceneItemUI : public UIBase {
public:
    void Init() override;
    void Apply(const Today::PickPlayerData& choice);

    Action<> onOpenSelectUI;

private:
    static Today1PickState StateOf(const Today::PickPlayerData& choice);
    void ShowPick(const Today::PickPlayerData& choice);
    void OnClickSelect();

    Ref<Button> button_Select;
    Ref<Text> txt_date, txt_day, txt_point, txt_state;
    Ref<SceneObject> go_Rest, go_Last, go_Today, go_TodaySelectWait, go_TodayEnableSelect, go_InActive, cardRoot;
    Ref<PlayerCard_Normal> uiCard;

    FIELDS(UIBase, button_Select, txt_date, txt_day, txt_point, txt_state, go_Rest, go_Last, go_Today,
           go_TodaySelectWait, go_TodayEnableSelect, go_InActive, cardRoot, uiCard)
    METHODS(OnClickSelect)
};
