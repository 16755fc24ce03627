/*
 * One row of the news list: Apply looks up the texts for a kind of news and keeps the table row,
 * which OnClickMove later uses to find the scene to go to.
 */
#include "ui/notification/NotificationItemUI.h"

#include "foundation/tables/CommonMessageTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TranslatedString.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/style/UIColorGroup.h"
#include "ui/widgets/UnitStringUI.h"

COMPONENT(NotificationItemUI)

void NotificationItemUI::Init() {
    UIBase::Init();
    UnitStringUI::Set(unit_Strings, 0, Texts::goToNews);
}

bool NotificationItemUI::Apply(int index, const Notification::Data& gameNoti) {
    tblData = CommonMessageTBL::GetData(+gameNoti.type);
    if (!tblData) return false;
    UIUtil::SetText(label_Title, tblData->msgStringTID);
    UIUtil::SetText(label_Desc, tblData->msgBoxStringTID, gameNoti.count);
    // Odd positions get the Custom0 colour and even ones Normal, so neighbouring rows differ.
    if (cg_BGColor) cg_BGColor->Set(index % 2 ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
    return true;
}

void NotificationItemUI::OnClickMove() {
    // Runs first, so the list that NewItem bound here is hidden before the move begins.
    onAction();
    AppMove::Action(tblData->moveSceneTID);
}

void NotificationItemUI::OnSoundOK() { AppSound::PlayUISound(UIEffectSound::Ok); }
