/*
 * Loads the frame that fits frameType and passes title, icon, logo and close button on to it.
 * Until Init has made frameRc the setters do nothing and store nothing, so a value given too early
 * is lost and Init applies the component's own fields.
 */
#include "ui/frames/PopupFrameUI.h"

#include "cards/tables/TeamListTBL.h"
#include "foundation/AppString.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "ui/frames/PopupFrameRC.h"

COMPONENT(PopupFrameUI)

void PopupFrameUI::Init() {
    if (frameRc) return;
    // The type's name is part of the asset's name: Small gives PopupSmallRC.
    frameRc = UIBase::MakeUI<PopupFrameRC>(&object(), UIResc("In_Common", "Popup" + NameOf(frameType) + "RC"));
    if (!frameRc) return;
    // As the first sibling the frame is drawn behind the popup's content.
    frameRc->object().SetFirst();
    frameRc->onClickClose = onClickClose;
    if (titleID > 0)
        SetTitle(titleID);
    else
        SetTitle(title);
    SetIcon(icon);
    SetTeamLogoByTeamGroupTID(teamGroupTID);
}

void PopupFrameUI::SetTitle(std::string_view text) {
    if (frameRc) frameRc->SetTitle(text);
}

void PopupFrameUI::SetTitle(int stringID) { SetTitle(AppString::GetString(stringID)); }

void PopupFrameUI::SetIcon(const Shared<Sprite>& newIcon) {
    if (frameRc) frameRc->SetIcon(newIcon);
}

void PopupFrameUI::SetTeamLogoByTeamTID(int teamTID) {
    if (frameRc) frameRc->SetTeamLogo(TeamListTBL::GetData(teamTID).get());
}

void PopupFrameUI::SetTeamLogoByTeamGroupTID(int newGroupTID) {
    if (frameRc) frameRc->SetTeamLogo(TeamListTBL::GetDataByTeamGroupTID(newGroupTID).get());
}

void PopupFrameUI::SetCloseButton(bool value) {
    if (frameRc) frameRc->SetCloseButton(value);
}
