#pragma once
#include <string_view>

#include "runtime/base/Dates.h"
#include "runtime/object/Shared.h"

class AdvertisingManager;
class AttendanceManager;
class BuffManager;
class DashBoardManager;
class EventBoardManager;
class MatchTutorialManager;
class MyClubManager;
class SeasonManager;
namespace BusinessEvent {
class Instance;
class VIP;
}  // namespace BusinessEvent
namespace ContentsLock {
class Instance;
}
namespace ItemExchange {
class Manager;
}
namespace Notification {
class Instance;
}

namespace DataCenter {
class ReplayManager;
class QuickMatchManagerX;
class TodayModeManager;

// One place for each manager of a mode or feature. They are filled anew each time the game's data is built.
namespace Inst {
extern Shared<ReplayManager> replayMgr;
extern Shared<QuickMatchManagerX> quickMatchMgr;
extern Shared<DashBoardManager> dashboardMgr;
extern Shared<TodayModeManager> todayMgr;
extern Shared<MatchTutorialManager> matchTutorialMgr;
extern Shared<MyClubManager> myClubMgr;
extern Shared<SeasonManager> myClubSeasonMgr;
extern Shared<AttendanceManager> attendanceMgr;
extern Shared<BuffManager> buffMgr;
extern Shared<EventBoardManager> eventBoardMgr;
extern Shared<ItemExchange::Manager> itemExchangeMgr;
extern Shared<Notification::Instance> notificationMgr;
extern Shared<ContentsLock::Instance> contentsLockMgr;
extern Shared<BusinessEvent::Instance> eventMgr;
extern Shared<BusinessEvent::VIP> vip;
extern Shared<AdvertisingManager> advertisingMgr;

void Allocate();
void Initialize();
void Destroy();

struct Place {
    void (*allocate)();
    void (*initialize)() = nullptr;
    void (*destroy)() = nullptr;
};
bool Add(std::string_view name, Place place);

// Fills one of the places above, from the manager's own file: Fill<MyClubManager, &Inst::myClubMgr>("myClubMgr").
template <class M, Shared<M>* place>
bool Fill(std::string_view name) {
    Place filled{[] { *place = MakeShared<M>(); }};
    if constexpr (requires(M & manager) { manager.Initialize(); }) filled.initialize = [] { (*place)->Initialize(); };
    if constexpr (requires(M & manager) { manager.Destroy(); })
        filled.destroy = [] {
            if (*place) (*place)->Destroy();
        };
    return Add(name, filled);
}
}  // namespace Inst

namespace GlobalData {
extern int dayOfWeek;  // as the server tells it; cards feel it

// When the player last looked at the new cards; kept between runs.
DateTime newCardCheckDate();
void SetNewCardCheckDate(DateTime date);
}  // namespace GlobalData
}  // namespace DataCenter
