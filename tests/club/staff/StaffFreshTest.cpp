#include "protocol/club/Staff.h"
#include "protocol/shop/Inventory.h"
#include "tests/club/InClub.h"
#include "tests/protocol/Fresh.h"
#include "ui/app/AppMove.h"

using namespace Net::GProtocol;

struct StaffFresh : Fresh<InClub> {};

TEST_F(StaffFresh, TheOptionsShowWhatHeHasAndWears) {
    constexpr int renewalTicket = 17, uniform = 101, coachPage = 10010301, equipPage = 10010302;
    ASSERT_TRUE(Found());
    const int tickets = GiveItem(renewalTicket, 2), blue = GiveItem(uniform, 30);
    ASSERT_TRUE(Reload() && Visit(Place::MainMenu));
    auto page = [](int number) { return [number] { AppMove::Action(number); }; };
    auto leave = [] { scene()->ChangeSubScene(Place::MainMenu); };
    const Case cases[] = {{"a ticket is thrown away", "TeamManageOptionSceneUI", page(coachPage), leave,
                           [=] { OnSend_R_INVENTORY_ITEM_DELETE(tickets); }},
                          {"the team is dressed", "TeamManageOptionSceneUI", page(equipPage), leave,
                           [=] { OnSend_R_MYCLUB_UNIFORM_EQUIP(blue); }}};
    for (auto& each : cases) Check(each);
}
