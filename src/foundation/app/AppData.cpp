#include "foundation/app/AppData.h"

#include <map>

#include "foundation/app/DataCenter.h"
#include "foundation/settings/GameSetting.h"
#include "foundation/tables/AppTables.h"
#include "foundation/timers/EventTimer.h"
#include "foundation/timers/InvokeManager.h"
#include "runtime/base/Error.h"

namespace {
constexpr std::string_view builtInOrder[] = {"AppTables",   "AppSound",       "ColorRegister",       "ConditionTimer",
                                             "EventTimer",  "UserInfo",       "ChampionshipManager", "ChallengeManager",
                                             "ItemManager", "MissionManager", "FriendsManager",      "BroadCastManager",
                                             "DataCenter",  "SleepManager"};
// Not the reverse: some managers still ask others while they end. Power saving stays for the next time.
constexpr std::string_view releasedInOrder[] = {"CardOpenFX_N",
                                                "AppTables",
                                                "AppSound",
                                                "ColorRegister",
                                                "UserInfo",
                                                "ChampionshipManager",
                                                "ChallengeManager",
                                                "ItemManager",
                                                "MissionManager",
                                                "FriendsManager",
                                                "RefreshUI",
                                                "GameNotiIconUIManager",
                                                "BusinessEventTagUIManager",
                                                "ConditionTimer",
                                                "EventTimer",
                                                "DataCenter",
                                                "ShopManager",
                                                "Welcome",
                                                "InvokeManager",
                                                "BroadCastManager"};
constexpr std::string_view updatedInOrder[] = {"InvokeManager", "ConditionTimer", "EventTimer", "SleepManager"};

std::map<std::string_view, AppData::Manager>& Managers() {
    static auto* managers = new std::map<std::string_view, AppData::Manager>;
    return *managers;
}

template <size_t count>
void CallAll(const std::string_view (&order)[count], void (*AppData::Manager::*call)()) {
    for (std::string_view name : order) {
        auto found = Managers().find(name);
        if (found != Managers().end() && found->second.*call) (found->second.*call)();
    }
}

bool valid = false;

const bool added =
    AppData::Add("AppTables", {[] { AppTables::Initialize(); }, AppTables::Destroy}) &&
    AppData::Add("EventTimer", {[] { EventTimer::Inst().Initialize(); }, [] { EventTimer::Inst().Destroy(); },
                                [] { EventTimer::Inst().OnUpdate(); }}) &&
    AppData::Add("InvokeManager",
                 {nullptr, [] { InvokeManager::Inst().Destroy(); }, [] { InvokeManager::Inst().Update(); }}) &&
    AppData::Add("DataCenter",
                 {[] { DataCenter::Inst::Allocate(), DataCenter::Inst::Initialize(); }, DataCenter::Inst::Destroy});
}  // namespace

bool AppData::Add(std::string_view name, Manager manager) {
    if (!Managers().emplace(name, manager).second) throw Error(std::string(name) + " is added twice");
    return true;
}

bool AppData::isValid() { return valid; }

bool AppData::Initialize() {
    CallAll(builtInOrder, &Manager::initialize);
    return valid = true;
}

void AppData::Destroy() {
    valid = false;
    CallAll(releasedInOrder, &Manager::destroy);
}

void AppData::Update() { CallAll(updatedInOrder, &Manager::update); }
void AppData::FixedStep() { InvokeManager::Inst().FixedStep(); }
