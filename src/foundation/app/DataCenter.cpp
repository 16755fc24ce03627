#include "foundation/app/DataCenter.h"

#include <charconv>
#include <map>

#include "foundation/settings/GameSetting.h"
#include "runtime/base/Error.h"
#include "runtime/base/Format.h"

namespace DataCenter::Inst {
Shared<ReplayManager> replayMgr;
Shared<QuickMatchManagerX> quickMatchMgr;
Shared<DashBoardManager> dashboardMgr;
Shared<TodayModeManager> todayMgr;
Shared<MatchTutorialManager> matchTutorialMgr;
Shared<MyClubManager> myClubMgr;
Shared<SeasonManager> myClubSeasonMgr;
Shared<AttendanceManager> attendanceMgr;
Shared<BuffManager> buffMgr;
Shared<EventBoardManager> eventBoardMgr;
Shared<ItemExchange::Manager> itemExchangeMgr;
Shared<Notification::Instance> notificationMgr;
Shared<ContentsLock::Instance> contentsLockMgr;
Shared<BusinessEvent::Instance> eventMgr;
Shared<BusinessEvent::VIP> vip;
Shared<AdvertisingManager> advertisingMgr;
}  // namespace DataCenter::Inst

namespace {
using DataCenter::Inst::Place;

constexpr std::string_view allocatedInOrder[] = {
    "replayMgr",       "quickMatchMgr",   "dashboardMgr",    "todayMgr",       "matchTutorialMgr", "myClubMgr",
    "myClubSeasonMgr", "notificationMgr", "contentsLockMgr", "attendanceMgr",  "buffMgr",          "vip",
    "eventMgr",        "eventBoardMgr",   "advertisingMgr",  "itemExchangeMgr"};
constexpr std::string_view initializedInOrder[] = {
    "quickMatchMgr",   "todayMgr",        "dashboardMgr",  "matchTutorialMgr", "myClubMgr",
    "myClubSeasonMgr", "notificationMgr", "attendanceMgr", "buffMgr",          "vip",
    "eventMgr",        "eventBoardMgr",   "advertisingMgr"};
constexpr std::string_view destroyedInOrder[] = {"vip", "eventMgr"};

std::map<std::string_view, Place>& Places() {
    static auto* places = new std::map<std::string_view, Place>;
    return *places;
}

template <size_t count>
void CallAll(const std::string_view (&order)[count], void (*Place::*call)()) {
    for (std::string_view name : order) {
        auto found = Places().find(name);
        if (found != Places().end() && found->second.*call) (found->second.*call)();
    }
}
}  // namespace

bool DataCenter::Inst::Add(std::string_view name, Place place) {
    if (!Places().emplace(name, place).second) throw Error(std::string(name) + " is filled twice");
    return true;
}

void DataCenter::Inst::Allocate() { CallAll(allocatedInOrder, &Place::allocate); }
void DataCenter::Inst::Initialize() { CallAll(initializedInOrder, &Place::initialize); }
void DataCenter::Inst::Destroy() { CallAll(destroyedInOrder, &Place::destroy); }

int DataCenter::GlobalData::dayOfWeek = 0;

DateTime DataCenter::GlobalData::newCardCheckDate() {
    const std::string& text = GameSetting::checkNewCardDate;
    double days = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), days);
    return error == std::errc() && !text.empty() ? DateTime::FromOle(days) : DateTime::Earliest();
}

void DataCenter::GlobalData::SetNewCardCheckDate(DateTime date) {
    GameSetting::UpdateSetting(SettingType::CheckNewCardDate, ToText(date.toOle()));
}
