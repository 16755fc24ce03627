#include "service/server/Gate.h"

#include "runtime/base/Files.h"
#include "tests/protocol/Player.h"
#include "tests/runtime/TemporaryFolder.h"

using Service::Gate;

TEST(GateTest, TellsWhoMayComeInAndWhyNot) {
    struct {
        Gate gate;
        const char* version;
        int deviceStatus;
        bool isAdmitted;
    } cases[] = {{{}, "1.0.0", 1, true},
                 {{.oldestVersion = "1.0.0"}, "1.0.0 or so", 0, false},
                 {{.oldestVersion = "1.0.10"}, "1.0.9", 3, false},
                 {{.oldestVersion = "1.0.9", .latestVersion = "1.1.0"}, "1.0.9", 2, true},
                 {{.QAstate = Gate::Closed, .whitelist = {"kim"}}, "1.0.0", 1, false},
                 {{.QAstate = Gate::OpenForSome, .whitelist = {"lee"}}, "1.0.0", 1, false},
                 {{.QAstate = Gate::OpenForSome, .whitelist = {"kim"}}, "1.0.0", 1, true},
                 {{.maintenance = "Soon"}, "1.0.0", 1, false},
                 {{.maintenance = "Soon", .whitelist = {"kim"}}, "1.0.0", 1, true}};
    for (auto& each : cases) {
        Net::LoginResult answer;
        EXPECT_EQ(each.gate.Admits("kim", each.version, answer), each.isAdmitted) << &each - cases;
        EXPECT_EQ(answer.deviceStatus, each.deviceStatus) << &each - cases;
    }
}

using ClosedGate = WithPlayer;

TEST_F(ClosedGate, MakesNoAccountWhateverTheGameGoesOnToAsk) {
    using namespace Net::GProtocol;
    TemporaryFolder folder;
    Files::Write(folder / "gate.json", R"({"maintenance": "Soon"})");
    server->gateFolder = folder.path;
    Connect();
    OnSend_R_ACCOUNT_LOGIN(OnSend_Login_Auth("kim", 1), secret, "");
    ASSERT_TRUE(Answered(Net::A_ACCOUNT_LOGIN::id));
    EXPECT_EQ(login.maintenanceDesc, "Soon");
    EXPECT_FALSE(login.isNewAccount);
    OnSend_R_ACCOUNT_CREATE();
    EXPECT_TRUE(Until([&] { return server->sessionCount() == 0; }));
    EXPECT_EQ(server->store.Value<int>("SELECT COUNT(*) FROM account WHERE login = 'kim'"), 0);
    EXPECT_EQ(loads, 0);
}
