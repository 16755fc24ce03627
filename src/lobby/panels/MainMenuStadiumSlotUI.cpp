#include "lobby/panels/MainMenuStadiumSlotUI.h"

#include "cards/tables/TeamResourceTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "runtime/asset/Atlas.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"
#include "ui/style/UISprite.h"

COMPONENT(MainMenuStadiumSlotUI)

void MainMenuStadiumSlotUI::Apply(Today::LiveMatchStatus todayState, int stadiumTID, int predictTeamID,
                                  bool isHitSuccessed) {
    state_ = State::None;
    if (predictTeamID > 0) {
        if (auto pictures = TeamResourceTBL::GetData(predictTeamID))
            UIUtil::SetImage(image_Emblem64, Manage::Utility::GetAtlasTeamMark64(), pictures->emblem_64);
        bool isOver = todayState == Today::LiveMatchStatus::Settlement;
        state_ = !isOver ? State::Selected : isHitSuccessed ? State::Successed : State::Failed;
    } else if (Manage::Utility::GetStadiumData(stadiumTID)) {
        UIUtil::SetText(text_StadiumName, Manage::Utility::GetStadiumName(stadiumTID, true));
    }
    SetState();
}

void MainMenuStadiumSlotUI::SetState() {
    UIUtil::SetActive(text_StadiumName, state_ == State::None);
    UIUtil::SetActive(image_Emblem64, state_ != State::None);
    if (image_Bg) image_Bg->SetColorOption(ColorUnit::State(+state_));
}
