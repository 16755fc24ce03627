#include "club/lineup/LineupViewBoxUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "club/lineup/UserLineupViewUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Profile.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/pictures/EmblemUtility.h"

COMPONENT(LineupViewBoxUI)

void LineupViewBoxUI::ApplyFrame(std::string_view accountName, int teamTID, int emblemTID) {
    frameUI->SetTitle(Manage::Utility::GetStringFormat(Texts::lineupOfPlayer, accountName));
    frameUI->SetTeamLogoByTeamTID(teamTID);
    auto emblem = Manage::Emblem::Utility::GetUserEmblem(emblemTID);
    UIUtil::SetActive(image_Emblem, bool(emblem));
    UIUtil::SetImage(image_Emblem, emblem);
}

void LineupViewBoxUI::ApplyTeam(const Shared<LineupUI::SetInfo>& lineup, int uniformTID, int uniformEffTID,
                                int patchTID, int patchEffTID) {
    UserLineupViewListUI::Active(this, lineupSlot, go_Lineup)->Apply(lineup);
    UserLineupViewMyClubEquipUI::Active(this, equipSlot, go_Equipment)
        ->Apply(uniformTID, uniformEffTID, patchTID, patchEffTID);
    toggle_Bench->SetOn(true);
    OnShowEquipment(false);
}

void LineupViewBoxUI::OnShowEquipment(bool isShown) {
    go_Equipment->SetActive(isShown);
    go_Bench->SetActive(!isShown);
}

void LineupViewBoxUI::ClosePopup() {
    if (!isActive()) return;
    onClose();
    SetActive(false);
}

void LineupViewBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    ClosePopup();
}

void LineupViewBoxUI::OnClickLineupManage() {
    onMoveLineup();
    OnClickClose();
}

void LineupViewBoxUI::OfferProfile(int accountID) {
    ownerID = accountID;
    UIUtil::SetActive(button_Profile, accountID != UserInfo::Inst().accountID());
}

// The dashboard leads back to the lineup.
void LineupViewBoxUI::OnClickProfile() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    ClosePopup();
    Net::GProtocol::VisitProfile(ownerID);
}
