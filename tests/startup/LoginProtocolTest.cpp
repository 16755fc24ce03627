#include <gtest/gtest.h>

#include "net/NetworkManager.h"
#include "protocol/packets/LoadPackets.h"
#include "protocol/packets/LoginPackets.h"
#include "protocol/packets/TournamentPackets.h"
#include "startup/login/LoginScene.h"
#include "tests/net/BytesOf.h"
#include "ui/MainUI.h"

namespace {
// A login that hears what no server of ours says yet, or should ever say.
struct LoginProtocol : testing::Test {
    Ref<LoginScene> scene = Stage::Create("Login").Add<LoginScene>();

    LoginProtocol() {
        MainUI::SettingMessageBoxUI();
        scene->sceneProtocol.Initialize(scene.get());
    }
    ~LoginProtocol() override { Stage::Clear(); }

    template <class Body>
    static void Hear(const Body& body, std::optional<uint16_t> code = {}) {
        constexpr auto server = Net::ServerOf(Body::id);
        const Bytes bytes = BytesOf(body, code);
        PacketRead packet(bytes, Body::id, +server);
        NetworkManager::Inst().callbacks.receive[+server](Body::id, packet);
    }
    bool isIn() const { return scene->state() == LoginSequence::SEQ_START; }
};
}  // namespace

TEST_F(LoginProtocol, AnyFiveLoadsLetThePlayerIn) {
    for (int loads = 1; loads <= 6; ++loads) {
        Hear(Net::E_LOAD_CHAMP_SERVER_INFO());
        EXPECT_EQ(isIn(), loads >= 5) << loads;
    }
}

TEST_F(LoginProtocol, ButNotAfterARefusal) {
    Hear(Net::A_ACCOUNT_LOGIN{{.deviceStatus = 0}}, 0);
    for (int loads = 0; loads < 5; ++loads) Hear(Net::E_LOAD_CHAMP_SERVER_INFO());
    EXPECT_FALSE(isIn());
    EXPECT_TRUE(MainUI::IsActiveUI(UI::SystemMessageBox));
}

TEST_F(LoginProtocol, WhoIsBackInHisChampionshipIsInAtOnce) {
    Hear(Net::A_USER_JOIN_CHAMP{7}, 10100);
    EXPECT_FALSE(isIn());
    EXPECT_TRUE(MainUI::IsActiveUI(UI::MessageBox));
    Hear(Net::A_USER_JOIN_CHAMP{7}, 0);
    EXPECT_TRUE(isIn());
}
