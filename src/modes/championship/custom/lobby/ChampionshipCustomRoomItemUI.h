#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Image;
class Text;

// A room in the lobby's list. A touch leads to what it is like.
class ChampionshipCustomRoomItemUI : public UIBase {
public:
    void Apply(const Shared<Championship::RoomInfo>& room);  // none: an empty row isn't seen

    Action<int> onEnterRoom;

protected:
    void OnFrame() override;

private:
    void SetFee();
    void SetState();
    void SetStartTime();
    void OnClicked();

    Ref<Text> text_State, text_UseDeck, text_Inning, text_RoomNo, text_Title, text_UserCount, text_StartTime,
        text_TotalRound, text_roundOf, label_FeeValue;
    Ref<Image> sprite_FeeType;
    Ref<SceneObject> go_SecretIcon, go_Fee;
    Shared<Championship::RoomInfo> roomInfo;
    Countdown countdown;

    FIELDS(UIBase, text_State, text_UseDeck, text_Inning, text_RoomNo, text_Title, text_UserCount, text_StartTime,
           text_TotalRound, text_roundOf, label_FeeValue, sprite_FeeType, go_SecretIcon, go_Fee)
    METHODS(OnClicked)
};
