#include "missions/hof/HofListItemUI.h"

#include "account/UserInfo.h"
#include "account/UserLevelTBL.h"
#include "club/lineup/LineupView.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Achievements.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"

COMPONENT(HofListItemUI)

void HofListItemUI::Apply(const HofItem& item, Hof::RecordType recordType) {
    int myRecord = recordType == Hof::RecordType::PrevSeason ? item.mySeasonRecord : item.myTotalRecord;
    UIUtil::SetText(text_title, Texts::kindAndRecord, item.title, item.subTitle);
    UIUtil::SetText(text_myRecord, Texts::recordInHall, myRecord);
    UIUtil::SetSlider(slider_MyRecord, item.record > 0 ? float(myRecord) / float(item.record) : 0);
    for (int position = 1; auto& ground : go_InnerBgs) UIUtil::SetActive(ground, position++ == int(item.positionType));
    ApplyHolder(item);
    animation->Rewind();
    animation->Play();
}

void HofListItemUI::ApplyHolder(const HofItem& item) {
    using enum HofItem::SubCategoryType;
    auto kind = HofItem::SubCategoryType(item.subCategory);
    bool isHeld = item.record > 0;
    accountID = item.accountID;
    UIUtil::SetActive(group_Valid, isHeld);
    UIUtil::SetActive(group_Empty, !isHeld);
    UIUtil::SetActive(go_Mine, isHeld && accountID == UserInfo::Inst().accountID());
    if (!isHeld) return;
    UIUtil::SetText(text_record, Texts::recordInHall, item.record);
    UIUtil::SetText(text_AccountName, item.accountName);
    UIUtil::SetText(text_UserLevel, Texts::levelOfPlayer, UserLevelTBL::GetLevel(item.accountExp));
    UIUtil::SetImage(image_Emblem, Manage::Emblem::Utility::GetUserEmblem(item.emblemTID));
    UIUtil::SetActive(image_DetailButton, kind == MyClub_Action || kind == MyClub_Highlight);
}

void HofListItemUI::OnClickDetail() { MyClub::ViewLineup(accountID); }
