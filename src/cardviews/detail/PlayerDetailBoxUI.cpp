#include "cardviews/detail/PlayerDetailBoxUI.h"

#include "cards/PlayerFactory.h"
#include "cards/tables/PlayerDefineTendencyTBL.h"
#include "cards/tables/TeamResourceTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cardviews/card/CardUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "cardviews/detail/GrowthBoxUI.h"
#include "cardviews/detail/PlayerDetailRecordUI.h"
#include "cardviews/detail/PlayerDetailStatUI.h"
#include "cardviews/detail/bonus/PlayerDetailStat_BuffSlotUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/coach/TeamHeadCoach.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Cards.h"
#include "protocol/packets/CardPackets.h"
#include "protocol/packets/LadderRecordPackets.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/CardDetail.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/frames/TabFrameUI.h"
#include "ui/pictures/TeamArt.h"

COMPONENT(PlayerDetailBoxUI)
POPUP(PlayerDetailBoxUI, 12, Popup::Page, 950, UIResc(11003))

static auto& Pages() {
    static std::map<PlayerDetailBoxUI::UIType, PlayerDetailBoxUI::Page> pages;
    return pages;
}
bool PlayerDetailBoxUI::AddPage(UIType type, Page page) { return Pages().emplace(type, page).second; }

bool PlayerDetailBoxUI::SetInfo::isAttribute() const { return pBase && pBase->myClubInfo; }

int PlayerDetailBoxUI::SetInfo::teamTID() const {
    if (nTeamTID > 0) return nTeamTID;
    return pBase ? Manage::Utility::GetTeamTIDFromTeamGroupTID(pBase->teamGroupTID()) : -1;
}

Ref<PlayerDetailBoxUI> PlayerDetailBoxUI::Shown() {
    auto box = MainUI::GetUI<PlayerDetailBoxUI>(UI::PlayerDetailBoxUI);
    return box && box->isActive() ? box : nullptr;
}

bool PlayerDetailBoxUI::IsActive() { return bool(Shown()); }
PlayerDetailBoxUI::SetInfo PlayerDetailBoxUI::setInfo() { return IsActive() ? Shown()->mSetInfo : SetInfo(); }

Ref<PlayerDetailBoxUI> PlayerDetailBoxUI::Open(SetInfo setInfo) {
    if (!setInfo.pBase) return {};
    auto box = MainUI::Open<PlayerDetailBoxUI>(UI::PlayerDetailBoxUI);
    if (box) box->Apply(std::move(setInfo));
    return box;
}

void PlayerDetailBoxUI::Close() {
    if (auto box = Shown()) box->Closed();
}

void PlayerDetailBoxUI::Init() {
    constexpr int tabNames[] = {Texts::overview, Texts::tabTraining, Texts::tabSkills, Texts::tabRecord};
    NewBases(+UIType::Max);
    MakePages();
    Listen();
    tabFrameUI->Init();
    for (int tab = 0; tab < +UIType::Max; ++tab)
        tabFrameUI->SetTab(tab, {.titleStringTID = tabNames[tab],
                                 .onClickAction = Bind(this, [this, tab] { ChangePage(UIType(tab), false); })});
}

void PlayerDetailBoxUI::MakePages() {
    auto stat = MakePage<PlayerDetailStatUI>(UIType::Stat, "PlayerDetailStatUI");
    stat->onClickKind = Bind(this, &PlayerDetailBoxUI::OnClickStatKind);
    stat->onExpireBuff = Bind(this, &PlayerDetailBoxUI::OnExpireBuff);
    stat->onClickConditionRecovery = Bind(this, [this](const Shared<PlayerBase>& card, int itemUID) {
        const Net::R_MYCLUB_CARD_CONDITION_RECOVERY asked{
            itemUID, 1, uint8_t(+card->conditionState() + 1), {card->cardUID}};
        // He may have closed this box meanwhile.
        Net::Ask<Net::A_MYCLUB_CARD_CONDITION_RECOVERY>(asked, [onLifted = mSetInfo.onLifted](auto&) { onLifted(); });
    });

    auto record = MakePage<PlayerDetailRecordUI>(UIType::Record, "PlayerDetailRecordUI");
    record->onClickTab = Bind(this, &PlayerDetailBoxUI::OnClickRecordTab);
    for (auto& [type, page] : Pages()) page.make(*this);
}

// He sees the page on which he has worked, whatever he has turned to meanwhile.
void PlayerDetailBoxUI::Listen() {
    using namespace Net;
    auto after = [this](uint16_t answer, auto act) {
        DataGlobalProtocol::Received(answer).Add(Bind(this, [this, act](const Net::Result& result) {
            if (result.isOK() && isActive()) act();
        }));
    };
    auto turnTo = [this](UIType page) { return [this, page] { mSetInfo.currType = page; }; };
    after(A_MYCLUB_CARD_EXPUP::id, turnTo(UIType::Training));
    after(A_MYCLUB_CARD_UPGRADE::id, turnTo(UIType::Training));
    after(A_MYCLUB_CARD_SKILL_LEVELUP::id, turnTo(UIType::Mentoring));
    after(A_MYCLUB_CARD_TRAINING::id, [this] {
        mSetInfo.currType = UIType::Training;
        mSetInfo.pBase = DataCenter::Inst::myClubMgr->roster->FindCard(mSetInfo.pBase->cardUID);
        if (!mSetInfo.pBase) Closed();
    });
    Follow(this, &PlayerDetailBoxUI::Refresh, MyClubManager::cardsGrown);
}

void PlayerDetailBoxUI::Apply(SetInfo info) {
    mSetInfo = std::move(info);
    currPage = UIType::Max;
    ShowCard();
    SetTeamLogo();
    SetTabs();
}

void PlayerDetailBoxUI::Refresh() {
    ShowCard();
    ChangePage(mSetInfo.currType, true);
}

bool PlayerDetailBoxUI::Shuts() {
    // The back key asks this box early, but what lies over it goes first.
    if (GrowthBoxUI::IsAnyOpen() || MainUI::IsActiveUI(UI::MessageBox)) return false;
    Closed();
    return true;
}

// Nothing of this opening is left for the next one.
void PlayerDetailBoxUI::Closed() {
    auto onClose = std::exchange(mSetInfo, {}).onClose;
    SetActiveAll(false);
    SetActive(false);
    onClose();
}

void PlayerDetailBoxUI::ShowCard() {
    const PlayerBase& card = *mSetInfo.pBase;
    uiCard->SetPlayer(mSetInfo.pBase, mSetInfo.isMyPlayer);
    UIUtil::SetText(text_Name, card.name());
    UIUtil::SetText(text_Facts, Texts::factsOfCard, card.year(), Card::Utility::GetCardKindName(card.cardKindTID()),
                    Manage::Utility::GetPositionName(card.mainPosition()));
    SetTendency();
    SetLockButton();
}

void PlayerDetailBoxUI::SetTendency() {
    auto design = mSetInfo.pBase->playerData();
    int tendencyTID = design ? design->tendency[0] : 0;
    auto tendency = PlayerDefineTendencyTBL::GetData(tendencyTID);
    UIUtil::SetActive(go_TendencyDesc, false);
    UIUtil::SetActive(go_Tendency, tendencyTID > 0);
    UIUtil::SetText(text_Tendency, tendency ? tendency->name : AppString::GetString(Texts::wordNone));
    UIUtil::SetText(text_TendecyDesc, tendency ? tendency->descTID : Texts::wordNone);
    if (tendency) UIUtil::SetImage(image_Tendency, UIUtil::GetAtlas("Icons"), tendency->iconName);
}

void PlayerDetailBoxUI::OnPressTendency() { UIUtil::SetActive(go_TendencyDesc, true); }
void PlayerDetailBoxUI::OnReleaseTendency() { UIUtil::SetActive(go_TendencyDesc, false); }

void PlayerDetailBoxUI::SetLockButton() {
    bool isLock = mSetInfo.pBase->isLock;
    UIUtil::SetActive(button_Lock, mSetInfo.isMyPlayer && mSetInfo.isAttribute());
    UIUtil::SetImage(button_Lock->icon, UIUtil::GetAtlas("MyClub"), isLock ? "MC_L_LOCK_OFF" : "MC_L_LOCK_ON");
    UIUtil::SetButtonName(button_Lock, isLock ? Texts::unlock : Texts::lock);
}

void PlayerDetailBoxUI::SetTeamLogo() {
    if (auto team = TeamResourceTBL::GetData(mSetInfo.teamTID()))
        UIUtil::SetImage(image_TeamLogo, Manage::Utility::GetAtlasTeamMark410(), team->emblem_410);
}

void PlayerDetailBoxUI::SetTabs() {
    bool isClubs = mSetInfo.isAttribute(), isMine = mSetInfo.isMyPlayer;
    bool hasTabs = mSetInfo.isUseTab && (isClubs || isMine);
    tabFrameUI->SetActive(hasTabs);
    if (!hasTabs) return ChangePage(UIType::Stat, true);

    const bool isOffered[] = {isClubs, isMine, isClubs, isMine};
    for (int tab = 0; tab < +UIType::Max; ++tab)
        tabFrameUI->Tab(tab)->active = tabFrameUI->Tab(tab)->buttonEnabled = isOffered[tab];
    tabFrameUI->Apply();
    tabFrameUI->SelectTab(+mSetInfo.currType);
}

void PlayerDetailBoxUI::ChangePage(UIType page, bool isForce) {
    if (page == currPage && !isForce) return;
    currPage = mSetInfo.currType = page;
    OnClickStatKind(nullptr);
    for (int each = 0; each < +UIType::Max; ++each) SetActive(each == +page, each);
    ApplyPage();
    tabFrameUI->Refresh();
}

void PlayerDetailBoxUI::ApplyPage() {
    if (auto stat = At<PlayerDetailStatUI>(+currPage)) stat->Apply(mSetInfo.pBase, mSetInfo.isMyPlayer);
    if (auto page = Pages().find(currPage); page != Pages().end()) page->second.apply(*At(+currPage), mSetInfo);
    if (auto record = At<PlayerDetailRecordUI>(+currPage)) record->Apply(mSetInfo);
}

// While another design of the player is held in the tree, the large card shows that one.
void PlayerDetailBoxUI::OnClickStatKind(const PlayerData* design) {
    if (!mSetInfo.pBase) return;
    bool isOther = design && design->cardTID != mSetInfo.pBase->cardTID();
    uiCard->SetPlayer(isOther ? PlayerFactory::BuildNewCard(design->cardTID) : mSetInfo.pBase, mSetInfo.isMyPlayer);
}

void PlayerDetailBoxUI::OnExpireBuff(int type) {
    using Buff = PlayerDetailStat_BuffSlotUI::Type;
    auto& club = *DataCenter::Inst::myClubMgr;
    if (Buff(type) == Buff::HeadCoach)
        MyClub::TeamHeadCoach::ClearBuff(club.roster->GetMainRosterPlayers());  // he stays, to be renewed
    else
        club.TeamUnEquip(Buff(type) == Buff::Uniform ? MyClub::EquipType::Uniform : MyClub::EquipType::Patch);
    Refresh();
}

void PlayerDetailBoxUI::LeaveTo(int clubSubScene) {
    Closed();
    MainUI::ShutsUIs();
    AppScene::LoadSubScene(SceneType::MyClubScene, clubSubScene);
}

void PlayerDetailBoxUI::OnClickLock() {
    bool locks = !mSetInfo.pBase->isLock;
    MessageBoxUI::Ask(
        locks ? Texts::askToLockCard : Texts::askToUnlockCard,
        [locks, cardUID = mSetInfo.pBase->cardUID] { Net::GProtocol::OnSend_R_MYCLUB_CARD_LOCK(locks, {cardUID}); });
}

void PlayerDetailBoxUI::OnClickRecordTab(UIRecordTab tab) {
    mSetInfo.recordTab = tab;
    if (tab != UIRecordTab::MyClub) return;
    const auto card = mSetInfo.pBase;
    const Net::R_MYCLUB_CARD_RECORD_VERSUS asked{card->cardUID, card->isPitcher()};
    Net::Ask<Net::A_MYCLUB_CARD_RECORD_VERSUS>(this, asked, [this, card](auto& told) {
        if (mSetInfo.pBase != card) return;
        auto& ladders = mSetInfo.lstMyClubRec.emplace();
        for (auto& record : told.records)
            if (auto place = size_t(record.gameType - +MyClub::LadderType::Action); place < ladders.size())
                ladders[place] = record;
        ApplyPage();
    });
}
