#include "ui/reward/RewardEffectBoxUI.h"

#include "account/UserInfo.h"
#include "account/UserLevelTBL.h"
#include "cards/utility/TextUtility.h"
#include "foundation/app/DataCenter.h"
#include "foundation/diagnostics/Attribution.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Market.h"
#include "texts/Rewards.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(RewardEffectBoxUI)
POPUP(RewardEffectBoxUI, 45, Popup::Show, 970, UIResc(1044))

void RewardEffectBoxUI::SetInfo::SetExp(int descID, int64_t gained, int64_t prevExp, int startLevel, int endLevel) {
    expSetInfo.titleID = Texts::wordExperience;
    expSetInfo.desc = Manage::Utility::GetStringFormat(descID, gained, prevExp, prevExp + gained);
    expSetInfo.endExp = gained;
    expSetInfo.prevExp = prevExp;
    expSetInfo.startLevel = startLevel;
    expSetInfo.endLevel = endLevel;
    expSetInfo.Apply();
    SetLevelUp();
    if (auto& locks = DataCenter::Inst::contentsLockMgr; locks->useUI) unlockSetInfo.Add(locks->TakeOpenedContents());
}

void RewardEffectBoxUI::SetInfo::SetLevelUp() {
    constexpr int notedEach = 5, notedUpTo = 30;
    auto level = UserLevelTBL::GetDataByLevel(expSetInfo.endLevel);
    if (expSetInfo.isSameLevel() || !level) return;
    if (level->level % notedEach == 0 && level->level <= notedUpTo)
        GameGlobal::AttributionEvent(Format("level_{0}", level->level));
    levelUpSetInfo.titleID = Texts::levelUp;
    levelUpSetInfo.Add({level->giftItemID, level->giftItemValue});
}

RewardEffectBoxUI::Type RewardEffectBoxUI::SetInfo::startType() const {
    // Who was at the highest level before has no use for experience.
    const bool isExpShown = expSetInfo.endExp > 0 && !UserInfo::Inst().account.IsMaxLevel(expSetInfo.isSameLevel());
    return isExpShown ? Type::Exp : GetNextType(Type::Exp);
}

RewardEffectBoxUI::Type RewardEffectBoxUI::SetInfo::GetNextType(Type type) const {
    if (type == Type::None) return Type::Finish;
    if (type < Type::LevelUpReward && levelUpSetInfo.isValid()) return Type::LevelUpReward;
    if (type < Type::MissionReward && missionSetInfo.isValid()) return Type::MissionReward;
    if (type < Type::ContentsUnlock && unlockSetInfo.isValid()) return Type::ContentsUnlock;
    return Type::Finish;
}

std::string RewardEffectBoxUI::SetInfo::GetTitle(Type type) const {
    switch (type) {
        case Type::Exp: return expSetInfo.GetTitle();
        case Type::LevelUpReward: return levelUpSetInfo.GetTitle();
        case Type::MissionReward: return missionSetInfo.GetTitle();
        case Type::ContentsUnlock: return unlockSetInfo.GetTitle();
        default: return {};
    }
}

std::string RewardEffectBoxUI::SetInfo::GetDesc(Type type) const {
    switch (type) {
        case Type::Exp: return expSetInfo.GetDesc();
        case Type::LevelUpReward: return levelUpSetInfo.GetDesc();
        case Type::MissionReward: return missionSetInfo.GetDesc();
        case Type::ContentsUnlock:
            return Manage::Utility::GetStringFormat(Texts::levelOpensPartOfGame,
                                                    UserInfo::Inst().account.accountLevel());
        default: return {};
    }
}

Ref<RewardEffectBoxUI> RewardEffectBoxUI::Open(const SetInfo& setInfo, Action<> onClose) {
    if (setInfo.startType() == Type::Finish) return {};
    auto box = MainUI::Open<RewardEffectBoxUI>(UI::RewardEffectBoxUI);
    if (!box) return {};
    box->Apply(setInfo);
    box->onClose = std::move(onClose);
    AppSound::PlayUISound(UIEffectSound::ExpActive);
    return box;
}

void RewardEffectBoxUI::TellNewLevels() {
    auto& locks = *DataCenter::Inst::contentsLockMgr;
    const int level = UserInfo::Inst().account.accountLevel();
    if (!locks.useUI || level <= locks.toldLevel) return;
    SetInfo show;
    show.expSetInfo.startLevel = locks.toldLevel;
    show.expSetInfo.endLevel = level;
    show.SetLevelUp();
    show.unlockSetInfo.Add(locks.TakeOpenedContents());
    Open(show);
}

bool RewardEffectBoxUI::IsActive() { return MainUI::IsActiveUI(UI::RewardEffectBoxUI); }

void RewardEffectBoxUI::Close() {
    if (auto box = MainUI::GetUI<RewardEffectBoxUI>(UI::RewardEffectBoxUI)) box->OnClickClose();
}

void RewardEffectBoxUI::Init() {
    for (Type type : {Type::Exp, Type::LevelUpReward, Type::MissionReward, Type::ContentsUnlock})
        PageOf(type)->onClickTouch = Bind(this, [this, type] { ChangeState(mSetInfo.GetNextType(type)); });
}

void RewardEffectBoxUI::OnFrame() {
    if (auto page = PageOf(state)) UIUtil::SetActive(go_TouchHint, page->isPlayEnd());
}

void RewardEffectBoxUI::Apply(const SetInfo& setInfo) {
    ChangeState(Type::None);
    mSetInfo = setInfo;
    uiExp->Apply(mSetInfo.expSetInfo);
    uiLevelUp->Apply(mSetInfo.levelUpSetInfo);
    uiMission->Apply(mSetInfo.missionSetInfo);
    uiUnlock->Apply(mSetInfo.unlockSetInfo);
    ChangeState(mSetInfo.startType());
}

void RewardEffectBoxUI::ChangeState(Type next) {
    if (next == Type::Finish) return OnClickClose();
    UIUtil::SetActive(PageOf(state), false);
    state = next;
    UIUtil::SetActive(PageOf(state), true);
    UIUtil::SetActive(go_TouchHint, false);
    UIUtil::SetText(label_Title, mSetInfo.GetTitle(state));
    UIUtil::SetText(label_Desc, mSetInfo.GetDesc(state));
}

Ref<RewardStepUI> RewardEffectBoxUI::PageOf(Type type) const {
    switch (type) {
        case Type::Exp: return uiExp;
        case Type::LevelUpReward: return uiLevelUp;
        case Type::MissionReward: return uiMission;
        case Type::ContentsUnlock: return uiUnlock;
        default: return {};
    }
}

void RewardEffectBoxUI::OnClickTouch() {
    if (auto page = PageOf(state)) page->OnClickTouch();
}

const Event<>& RewardEffectBoxUI::onSeen() {
    static const Event<> event;
    return event;
}

void RewardEffectBoxUI::OnClickClose() {
    ChangeState(Type::None);
    SetActive(false);
    mSetInfo = {};
    std::exchange(onClose, {})();
    onSeen()();
}
