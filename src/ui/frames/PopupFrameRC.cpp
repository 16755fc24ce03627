/*
 * Fills the head of a popup with its title, icon, team logo and close button. A click on that
 * button plays the cancel sound and then raises onClickClose.
 */
#include "ui/frames/PopupFrameRC.h"

#include "cards/tables/TeamListTBL.h"
#include "foundation/resources/AssetManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(PopupFrameRC)

void PopupFrameRC::SetTitle(std::string_view title) { UIUtil::SetText(text_Title, title); }

void PopupFrameRC::SetIcon(const Shared<Sprite>& icon) {
    // The dummy and the icon exclude each other, so one of the two is shown in either case.
    UIUtil::SetActive(go_Dummy, !icon);
    UIUtil::SetActive(image_Icon, bool(icon));
    UIUtil::SetImage(image_Icon, icon);
}

void PopupFrameRC::SetTeamLogo(const TeamListData* data) {
    auto resource = data ? data->teamResourceData() : Row<TeamResourceData>();
    // Missing data, a missing resource row and an empty emblem name all lead to a null mark, which
    // hides the logo below.
    bool hasMark = resource && !resource->emblem_700.empty();
    auto mark = hasMark ? AssetManager::LoadAssetRes<Texture>("TeamMark700", resource->emblem_700) : Shared<Texture>();
    UIUtil::SetRawImage(rawImage_TeamLogo, mark);
    UIUtil::SetActive(rawImage_TeamLogo, bool(mark));
}

void PopupFrameRC::SetCloseButton(bool value) { UIUtil::SetActive(go_CloseButton, value); }

void PopupFrameRC::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    onClickClose();
}
