#include "service/server/Hosting.h"

#include <nlohmann/json.hpp>

#include "foundation/config/Config.h"
#include "runtime/base/Files.h"
#include "runtime/base/Pending.h"
#include "service/server/DownloadHost.h"
#include "startup/patch/AssetDownloader.h"
#include "tests/Walk.h"
#include "tests/net/Service.h"

using enum SERVER_TYPE;

namespace {
// A service that lets in friends, and the game of one.
struct HostingTest : WithService {
    TemporaryFolder folder;
    Service::Hosting hosting{folder.path, "127.0.0.1"};
    std::optional<Service::DownloadHost> downloads;
    ServerConfig invitation;

    void SetUp() override {
        WithService::SetUp();
        net.connectLimit = 3;
        server.emplace(store, hosting.client);
        downloads.emplace(folder.path, folder.path, &hosting);
        hosting.WriteInvitation(server->Listen(GSERVER, hosting), downloads->address());
        server->Listen(ASERVER, hosting);
        invitation = nlohmann::json::parse(*Files::Read(folder / Service::Hosting::invitation));
    }
    bool Enters(const ServerConfig& config) {
        net.UseConfig(config);
        Connect();
        return Until([&] { return !connects.empty(); }) && connects[0].bResult;
    }
    static bool Downloads(const ServerConfig& config) {
        Config::LoadServerConfig(nlohmann::json(config).dump());
        auto transfer = AssetDownloader::Fetch(config.downloadHost + "/x/whitelist.json");
        while (!transfer->isDone()) Pending::Wait();
        return transfer->received > 0;
    }
};

struct JoinWalk : Walk {};
}  // namespace

TEST_F(HostingTest, AFriendTrustsThatCertificateAlone) {
    EXPECT_TRUE(Enters(invitation));
    EXPECT_TRUE(Downloads(invitation));
    ServerConfig other = invitation;
    for (const std::string& certificate : {TlsIdentity::Make().certificate, std::string()}) {
        other.certificate = certificate;
        EXPECT_FALSE(Enters(other)) << certificate;
        EXPECT_FALSE(Downloads(other)) << certificate;
    }
}

TEST_F(HostingTest, HandshakesThatNeverEndKeepNobodyOut) {
    std::vector<Socket> strangers;
    for (int i = 0; i < 300; ++i) {
        strangers.push_back(Socket::Connect("127.0.0.1", invitation.GetServerPort()).get());
        server->Serve(0);
    }
    EXPECT_TRUE(Enters(invitation));
}

TEST_F(HostingTest, TheFileStaysGood) {
    const std::string before = *Files::Read(folder / Service::Hosting::invitation);
    net.Release();
    downloads.reset(), server.reset();
    Service::Hosting again(folder.path, "127.0.0.1");
    server.emplace(store, again.client);
    downloads.emplace(folder.path, folder.path, &again);
    again.WriteInvitation(server->Listen(GSERVER, again), downloads->address());
    EXPECT_EQ(*Files::Read(folder / Service::Hosting::invitation), before);
}

TEST_F(JoinWalk, TheHostKeepsHisAccountAndAFriendGetsOneBesideIt) {
    TemporaryFolder home;
    const std::string join = "--data " + home.path + " --join " + (data / Service::Hosting::invitation);
    auto accounts = [&] { return Store().Value<int>("SELECT count(*) FROM account"); };
    ASSERT_TRUE(Play("login-new", "--listen 127.0.0.1"));
    LocalService service(data.path, Build() / "rexball-service", "127.0.0.1");  // the file is still good
    ASSERT_TRUE(Play("login-new", join));
    EXPECT_EQ(accounts(), 2);
    for (auto file : {"service.db", "platform.json", "settings.json"}) EXPECT_FALSE(Files::Exists(home / file)) << file;
    ASSERT_TRUE(Play("login-again", join));
    EXPECT_EQ(accounts(), 2) << "he came back";
}
