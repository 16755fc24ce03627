#include "service/server/Hosting.h"

#include <openssl/ssl.h>

#include <future>
#include <nlohmann/json.hpp>
#include <thread>

#include "foundation/config/Config.h"
#include "foundation/tables/ServerAlertStringTBL.h"
#include "foundation/tables/TableRegister.h"
#include "protocol/packets/LoginPackets.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Files.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/base/Pending.h"
#include "runtime/socket/Pem.h"
#include "service/account/NewAccounts.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/DownloadHost.h"
#include "startup/patch/AssetDownloader.h"
#include "tests/Walk.h"
#include "tests/net/Service.h"
#include "tests/service/Client.h"

using enum SERVER_TYPE;
using namespace std::string_view_literals;

namespace {
// A service that lets in friends, and the game of one.
struct HostingTest : WithService {
    TemporaryFolder folder;
    std::optional<Service::Hosting> hosting;
    std::optional<Service::DownloadHost> downloads;
    ServerConfig invitation;
    TlsInvitation tls;
    std::string host;
    std::vector<uint16_t> doors;

    void SetUp() override {
        WithService::SetUp();
        Open();
    }
    // Answers whether friends need the new file.
    bool Open() {
        net.Release();
        downloads.reset(), server.reset(), hosting.reset();
        hosting.emplace(folder.path, "127.0.0.1");
        server.emplace(store, hosting->client);
        downloads.emplace(folder.path, folder.path, &*hosting);
        doors.clear();
        for (auto type : {GSERVER, ASERVER, CHAMPSERVER}) doors.push_back(server->Listen(type, *hosting));
        const bool isNew = hosting->WriteInvitation(doors[0], downloads->address());
        doors.push_back(downloads->port());
        const auto file = nlohmann::json::parse(*Files::Read(folder / Service::Hosting::invitation));
        invitation = file;
        tls = TlsInvitation::Read(invitation.certificate);
        host = file["host"];
        return isNew;
    }
    bool Enters(const ServerConfig& config) {
        net.Initialize();
        net.UseConfig(config);
        Connect();
        const auto isTurnedAway = [&] { return net.IsReconnect(GSERVER); };
        return Until([&] { return !connects.empty() || isTurnedAway(); }) && !isTurnedAway() && connects[0].bResult;
    }
    static bool Downloads(const ServerConfig& config) {
        Config::LoadServerConfig(nlohmann::json(config).dump());
        auto transfer = AssetDownloader::Fetch(config.downloadHost + "/x/whitelist.json");
        while (!transfer->isDone()) Pending::Wait();
        return transfer->received > 0;
    }
    Client Friend(size_t door = 0) const { return {doors[door], hosting->client, tls}; }
    bool isGreeted(Client client) {
        client.Send(NetResumeCheckConnection{});
        return client.Next(&*server).has_value();
    }
    // Whether that door shakes hands with a friend's game that speaks nothing newer.
    bool Speaks(int version, uint16_t port) {
        std::unique_ptr<SSL_CTX, void (*)(SSL_CTX*)> context(SSL_CTX_new(TLS_client_method()), SSL_CTX_free);
        SSL_CTX_set_cipher_list(context.get(), "ALL:@SECLEVEL=0");
        SSL_CTX_set_max_proto_version(context.get(), version);
        SSL_CTX_use_certificate(context.get(), Pem::Certificate(tls.pass).get());
        SSL_CTX_use_PrivateKey(context.get(), Pem::Key(tls.pass).get());
        std::unique_ptr<SSL, void (*)(SSL*)> session(SSL_new(context.get()), SSL_free);
        const Socket socket = Socket::Connect("127.0.0.1", port).get();
        SSL_set_fd(session.get(), socket.get());
        int result = 0;
        while ((result = SSL_connect(session.get())) < 0 && SSL_get_error(session.get(), result) == SSL_ERROR_WANT_READ)
            server->Serve(1);
        return result == 1;
    }
};

struct JoinWalk : Walk {};
}  // namespace

TEST_F(HostingTest, AFriendTrustsThatCertificateAlone) {
    EXPECT_TRUE(Enters(invitation));
    EXPECT_TRUE(Downloads(invitation));
    ServerConfig other = invitation;
    for (const std::string& certificate :
         {TlsInvitation{TlsIdentity::Make().certificate, tls.pass}.Text(), std::string()}) {
        other.certificate = certificate;
        EXPECT_FALSE(Enters(other)) << certificate;
        EXPECT_FALSE(Downloads(other)) << certificate;
    }
}

TEST_F(HostingTest, NoDoorOpensWithoutTheFriendsFile) {
    const TlsIdentity own = TlsIdentity::Make();
    for (auto& [pass, isLetIn] : {std::pair(tls.pass, true), {"", false}, {own.certificate + own.key, false}}) {
        const TlsInvitation shown{tls.certificate, pass};
        ServerConfig config = invitation;
        config.certificate = shown.Text();
        for (size_t door = 0; door < 3; ++door)
            EXPECT_EQ(isGreeted({doors[door], hosting->client, shown}), isLetIn) << door;
        EXPECT_EQ(Downloads(config), isLetIn);
    }
}

TEST_F(HostingTest, EveryDoorWantsTls12) {
    for (uint16_t door : doors)
        for (auto [version, isSpoken] :
             {std::pair(TLS1_VERSION, false), {TLS1_1_VERSION, false}, {TLS1_2_VERSION, true}})
            EXPECT_EQ(Speaks(version, door), isSpoken) << door << " " << version;
}

TEST_F(HostingTest, HandshakesThatNeverEndKeepNobodyOut) {
    std::vector<Socket> strangers;
    for (int i = 0; i < 300; ++i) {
        strangers.push_back(Socket::Connect("127.0.0.1", invitation.GetServerPort()).get());
        server->Serve(0);
    }
    EXPECT_TRUE(Enters(invitation));
}

TEST_F(HostingTest, AFriendCantTakeTheHostsPlace) {
    const uint16_t home = server->Listen(GSERVER);
    std::list<Client> games;
    for (int i = 0; i < 60; ++i) {
        games.push_back(Friend());
        games.back().Send(NetResumeCheckConnection{});
        ASSERT_TRUE(games.back().Next(&*server)) << "nor another friend's: who hasn't logged in makes way";
    }
    EXPECT_LT(server->sessionCount(), 50u);
    EXPECT_TRUE(isGreeted({home, hosting->client}));
}

// His game may have lost them, and he comes back again and again; or he means harm.
TEST_F(HostingTest, TheManyConnectionsOfOnePlayerKeepNobodyOut) {
    for (ITable* table : TableRegister::Known()) table->Initialize();
    std::list<Client> games;
    for (int i = 0; i < 60; ++i) {
        games.push_back(Friend());
        games.back().Send(
            Net::R_ACCOUNT_LOGIN{{.deviceID = i ? "often here" : "here"}, "a secret that nobody guesses"});
        Net::A_ACCOUNT_LOGIN welcome;
        ASSERT_EQ(games.back().Take(*server, welcome), Net::ReturnCode::S_SUCCESS) << i;
    }
    EXPECT_TRUE(isGreeted(Friend()));
    for (auto* game : {&games.front(), &games.back()}) {
        while (game->Take()) {
        }
        game->Send(NetResumeCheckConnection{});
        EXPECT_TRUE(game->Next(&*server)) << "who plays stays";
    }
}

// However many they are: but what the host has to know finds its place, and his own game has no limits.
TEST_F(HostingTest, StrangersAndFriendsFillNoLog) {
    static std::array<int, 3> lines;
    lines = {};
    Log::Listen([](Log::Level level, std::string_view) { ++lines[size_t(+level)]; });
    for (int i = 0; i < 50; ++i) {
        Client hasty = Friend(), stranger(doors[0], hosting->client);
        hasty.Send(Net::R_ACCOUNT_CREATE());
        for (Client* client : {&hasty, &stranger}) EXPECT_FALSE(client->Next(&*server));
    }
    EXPECT_LE(lines[+Log::Level::Warning], 5);

    Client home(server->Listen(GSERVER), hosting->client), game = Friend();
    store.Run("DROP TABLE account");
    const Net::R_ACCOUNT_LOGIN login{{.deviceID = "somebody"}, "a secret that nobody guesses"};
    Net::A_ACCOUNT_LOGIN none;
    for (auto [client, most] : {std::pair(&game, 1), {&home, 4}}) {
        for (int i = 0; i < 3; ++i) {
            client->Send(login);
            EXPECT_EQ(client->Take(*server, none), Net::ReturnCode::E_SYSTEM_ERROR_DB);
        }
        EXPECT_EQ(lines[+Log::Level::Error], most);
    }
    Log::Listen(nullptr);
}

TEST_F(HostingTest, WhoAsksWithoutEndWaitsForTheOthers) {
    Client host(server->Listen(GSERVER), hosting->client), greedy = Friend();
    for (auto* client : {&host, &greedy}) {
        client->Send(NetResumeCheckConnection{});
        ASSERT_TRUE(client->Next(&*server));
    }
    constexpr int count = 20'000;
    for (int i = 0; i < count; ++i) greedy.Send(NetResumeCheckConnection{});
    int answers = 0;
    auto read = [&] {
        while (greedy.Take()) ++answers;
    };
    for (int turn = 0; turn < 5; ++turn) {
        server->Serve(0);
        host.Send(NetResumeCheckConnection{});
        EXPECT_TRUE(host.Next(&*server));
        read();
    }
    EXPECT_LT(answers, count / 2);
    const double begin = server->seconds();
    Until([&] {
        read();
        ++server->skippedSeconds;
        return answers == count;
    });
    EXPECT_EQ(answers, count) << "he gets them all in the end";
    EXPECT_GT(server->seconds() - begin, count / 1000) << "but no faster than a game could ask";
}

TEST_F(HostingTest, AFewNewPlayersComeADay) {
    for (ITable* table : TableRegister::Known()) table->Initialize();
    const uint16_t home = server->Listen(GSERVER);
    const auto logIn = [&](Client game, int number) {
        game.Send(Net::R_ACCOUNT_LOGIN{{.deviceID = ToText(number)}, "a secret that nobody guesses"});
        Net::A_ACCOUNT_LOGIN welcome;
        const auto code = game.Take(*server, welcome);
        if (code == Net::ReturnCode::S_SUCCESS) {
            game.Send(Net::R_ACCOUNT_CREATE());
            while (game.Next(&*server)->id != Net::A_ACCOUNT_CREATE::id) {
            }
        }
        return +code;
    };
    int guests = 0;
    while (guests < 100 && !logIn(Friend(), guests)) ++guests;
    EXPECT_GT(guests, 8) << "a household and its friends";
    EXPECT_LT(guests, 20);
    EXPECT_FALSE(ServerAlertStringTBL::GetString(logIn(Friend(), guests)).empty()) << "he reads why not";
    EXPECT_EQ(logIn(Friend(), 0), 0) << "who has been here comes back";
    EXPECT_EQ(logIn({home, hosting->client}, 100), 0) << "and at home there are no strangers";
    Clock::MoveDate(TimeSpan::FromDays(1));
    EXPECT_EQ(logIn(Friend(), 101), 0);

    const auto people = [&] {
        return *store.Value<int>("SELECT count(*) FROM account WHERE id < ?", Service::Neighbours::firstAccount);
    };
    EXPECT_EQ(people(), guests + 2);
    store.Run("INSERT INTO friendRequest (sender, receiver, sent) VALUES (1000001, 3, 0)");
    store.Run("INSERT INTO deed (account, type, value, day, count) VALUES (5, 1, 0, 0, 1)");
    Service::NewAccounts::ForgetUnused(store);
    EXPECT_EQ(people(), 3) << "one was asked, one has played, and one is at home";
    EXPECT_EQ(store.Value<int>("SELECT count(DISTINCT account) FROM wallet"), 3);
}

TEST_F(HostingTest, TheFileStaysGood) {
    const std::string before = *Files::Read(folder / Service::Hosting::invitation);
    EXPECT_FALSE(Open());
    EXPECT_EQ(*Files::Read(folder / Service::Hosting::invitation), before);
}

TEST_F(HostingTest, ItCanBeTakenBack) {
    const ServerConfig before = invitation;
    const std::string who = host, proof = tls.certificate;
    std::filesystem::remove(folder / "hosting.json");
    EXPECT_TRUE(Open());
    EXPECT_FALSE(Enters(before));
    EXPECT_TRUE(Enters(invitation));
    EXPECT_EQ(host, who) << "friends go on where they were";
    EXPECT_EQ(tls.certificate, proof) << "and know him by that";
    EXPECT_EQ(invitation.GetServerPort(), before.GetServerPort()) << "and routers pass on the same ports";
}

TEST_F(HostingTest, AnEarlierHostKeepsHisFriends) {
    auto keys = nlohmann::json::parse(*Files::Read(folder / "hosting.json")),
         known = nlohmann::json::parse(*Files::Read(folder / "host.json"));
    for (auto name : {"id", "ports"}) keys.erase(name);
    for (auto name : {"certificate", "key"}) known.erase(name);
    Files::Write(folder / "hosting.json", keys.dump()), Files::Write(folder / "host.json", known.dump());
    EXPECT_FALSE(Open()) << "their file is still good";
    std::filesystem::remove(folder / "hosting.json");
    EXPECT_TRUE(Open());
    EXPECT_EQ(tls.certificate, keys["certificate"]) << "they know him by that";
}

TEST_F(HostingTest, OnlyTheHostCanReadHisKeys) {
    using std::filesystem::perms;
    for (auto file : {"hosting.json", "host.json", Service::Hosting::invitation})
        EXPECT_EQ(status(std::filesystem::path(folder / file)).permissions(), perms::owner_read | perms::owner_write);
}

TEST_F(HostingTest, DamagedFilesAreMadeAnew) {
    const std::string who = host, proof = tls.certificate;
    for (auto file : {"host.json", "hosting.json"}) {
        for (const std::string& damage : {std::string("{"), std::string("[]"), std::string(R"({"client": 5, "id": 5})"),
                                          std::string(R"({"certificate": "-----BEGIN", "pass": "x"})")}) {
            Files::Write(folder / file, damage);
            EXPECT_FALSE(Open()) << "the friends' file is still good" << file << damage;
            EXPECT_TRUE(Enters(invitation)) << file << damage;
            EXPECT_EQ(host, who) << "friends go on where they were";
            EXPECT_EQ(tls.certificate, proof) << "and know him by that";
        }
    }
}

TEST_F(HostingTest, WhatWasKeptBeforeThereWasAPassGoesOn) {
    auto keys = nlohmann::json::parse(*Files::Read(folder / "hosting.json"));
    keys.erase("pass");
    const int kept = doors[1];
    keys["ports"] = {{"GSERVER", 41'000}, {"ASERVER", kept}};
    Files::Write(folder / "hosting.json", keys.dump());
    std::filesystem::remove(folder / "host.json");
    EXPECT_TRUE(Open());
    EXPECT_EQ(host, keys["client"]);
    EXPECT_EQ(doors[1], kept);
    for (uint16_t door : doors) EXPECT_LT(door, 32'768) << "others are given to programs that call somebody";
    EXPECT_TRUE(Enters(invitation));
}

TEST_F(JoinWalk, TheHostKeepsHisAccountAndAFriendGetsOneBesideIt) {
    TemporaryFolder home;
    const std::string join = "--data " + home.path + " --join " + (data / Service::Hosting::invitation);
    auto people = [&] {
        return Store().Value<int>("SELECT count(*) FROM account WHERE id < ?", Service::Neighbours::firstAccount);
    };
    ASSERT_TRUE(Play("login-new", "--listen 127.0.0.1"));
    {
        LocalService service(data.path, Build() / "rexball-service", "127.0.0.1");  // the file is still good
        ASSERT_TRUE(Play("login-new", join));
    }
    EXPECT_EQ(people(), 2);
    for (auto file : {"service.db", "platform.json", "settings.json"}) EXPECT_FALSE(Files::Exists(home / file)) << file;
    std::filesystem::remove(data / "hosting.json");
    LocalService service(data.path, Build() / "rexball-service", "127.0.0.1");
    ASSERT_TRUE(Play("login-again", join));
    EXPECT_EQ(people(), 2) << "he came back, with a new file";
}

TEST_F(JoinWalk, AFileThatNamesAFriendGetsNoneOfTheKeysToHim) {
    TemporaryFolder home, stranger;
    const auto program = Build() / "rexball-service";
    const std::string known = data / Service::Hosting::invitation, forged = stranger / "forged.json",
                      join = "--data " + home.path + " --join ";
    const LocalService friends(data.path, program, "127.0.0.1"), strangers(stranger.path, program, "127.0.0.1");
    auto file = nlohmann::json::parse(*Files::Read(stranger / Service::Hosting::invitation));
    file["host"] = nlohmann::json::parse(*Files::Read(known)).at("host");
    Files::Write(forged, file.dump());
    ASSERT_TRUE(Play("login-new", join + known));
    ASSERT_TRUE(Play("join-forged", join + forged));
    ASSERT_TRUE(Play("login-again", join + forged)) << "he has said that he wants to";
    ASSERT_TRUE(Play("login-again", join + known));
    auto player = [](const std::string& folder) {
        return Service::Store(folder + "/service.db").Value<std::string>("SELECT login FROM account WHERE id = 1");
    };
    EXPECT_NE(player(data.path), player(stranger.path));
}

TEST_F(JoinWalk, WhoClosesHisGameKnowsThatItCutsOffHisFriend) {
    TemporaryFolder home;
    std::promise<void> isIn;
    std::future<testing::AssertionResult> guest;
    auto letIn = [&] {
        guest = std::async(std::launch::async, [&] {
            const std::string join = "--speed 4 --data " + home.path + " --join ";
            return Play("friends/cut-off", join + (data / Service::Hosting::invitation),
                        {{"in the lobby", [&] { isIn.set_value(); }}});
        });
        ASSERT_EQ(isIn.get_future().wait_for(std::chrono::minutes(2)), std::future_status::ready);
    };
    ASSERT_TRUE(Play("friends/closes", "--speed 4 --listen 127.0.0.1", {{"open", letIn}}));
    EXPECT_TRUE(guest.get());
}
