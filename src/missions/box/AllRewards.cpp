#include "missions/box/AllRewards.h"

#include <algorithm>

#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "facts/missions/MissionManager.h"
#include "facts/notification/Notification.h"
#include "foundation/app/AppData.h"
#include "foundation/app/DataCenter.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/mail/Mail.h"
#include "protocol/missions/Achievements.h"
#include "protocol/missions/Missions.h"
#include "texts/Answers.h"
#include "ui/boxes/ShowItems.h"

using namespace Net::GProtocol;

namespace {
struct Page {
    Notification::Type badge;
    MissionTermType term = MissionTermType::None;  // that of the achievements
};
using enum Notification::Type;
constexpr Page pages[] = {{MissionAchievement},
                          {MissionMonthly, MissionTermType::Monthly},
                          {MissionWeekly, MissionTermType::Weekly},
                          {MissionDaily, MissionTermType::Daily}};

std::vector<Page> pagesLeft;  // the next one is the last
ItemUnits paid;
bool isPaid = false;

RepeatMission& missions() { return MissionManager::Inst().repeatedMission; }

bool isWaiting(const Page& page) {
    const bool isOfMissions = page.term != MissionTermType::None;
    return !ContentsLock::IsLock(isOfMissions ? ContentsID::regularMissions : ContentsID::achievements) &&
           (DataCenter::Inst::notificationMgr->IsValid(page.badge) || !missions().ClaimsOf(page.term).empty());
}

void Forget() {
    pagesLeft.clear();
    paid.clear();
    isPaid = false;
}

const bool isForgottenWithTheAccount = AppData::Add("AllRewards", {nullptr, Forget});

void Tell(bool isRound) {
    const auto rewards = std::exchange(paid, {});
    if (!std::exchange(isPaid, false))
        ShowItems(Texts::nothingToWin, {});
    else if (!FetchLetters({.mailType = Mail::fromMissions, .otherType = Mail::fromAchievements, .withTold = isRound}))
        ShowItems(Texts::rewardIsInMail, rewards);
}

// What was paid until then is told all the same.
void Stop() {
    pagesLeft.clear();
    if (isPaid) Tell(true);
}

void AskForPage() {
    if (pagesLeft.empty()) return Tell(true);
    const auto term = pagesLeft.back().term;
    const auto asked =
        term == MissionTermType::None ? OnSend_R_MISSION_ACHIEVEMENT_INFO() : OnSend_R_MISSION_REPEATED_INFO(term);
    if (!asked.isOK()) Stop();
}

// Its rewards are asked for, and once none is left the next page is.
template <class Claims, class Claim>
void TakePage(MissionTermType term, const Claims& claims, Claim claim) {
    if (pagesLeft.empty() || pagesLeft.back().term != term) return;
    if (claims.empty()) {
        pagesLeft.pop_back();
        AskForPage();
    } else if (!claim(claims).isOK()) {
        Stop();
    }
}
}  // namespace

bool AllRewards::AreWaiting() { return std::ranges::any_of(pages, isWaiting); }

void AllRewards::Take() {
    Forget();
    std::ranges::copy_if(pages, std::back_inserter(pagesLeft), isWaiting);
    AskForPage();
}

void AllRewards::OnMissions(MissionTermType term) {
    TakePage(term, missions().ClaimsOf(term),
             [term](auto& claims) { return OnSend_R_MISSION_REPEATED_RECV_REWARD(claims, term); });
}

void AllRewards::OnAchievements() {
    auto& achievement = MissionManager::Inst().achievement;
    TakePage(MissionTermType::None, achievement.StepsToClaim(), [&](auto& steps) {
        const auto asked = OnSend_R_MISSION_ACHIEVEMENT_REWARD({steps});
        if (asked.isOK()) achievement.BeginClaimOfAll();
        return asked;
    });
}

void AllRewards::OnPaid(const ItemUnits& rewards, bool isAny) {
    paid.insert(paid.end(), rewards.begin(), rewards.end());
    isPaid |= isAny;
    if (pagesLeft.empty()) Tell(false);
}

Net::Result AllRewards::OnFailure(const Net::Result& failure) {
    Stop();
    return DataGlobalProtocol::OrShowFailure(failure);
}
