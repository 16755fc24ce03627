#include <gtest/gtest.h>

#include <signal.h>
#include <sys/stat.h>
#include <sys/wait.h>

#include <fstream>
#include <nlohmann/json.hpp>

#include "foundation/config/ServerConfig.h"
#include "net/LocalService.h"
#include "runtime/object/Guard.h"
#include "tests/Soon.h"
#include "tests/runtime/asset/TempFolder.h"
#include "tests/service/Client.h"

namespace {
const std::string program =
    std::filesystem::path(LocalService::BesideTheGame()).parent_path().parent_path() / "rexball-service";

ServerConfig ReadConfig(const TempFolder& folder) {
    std::ifstream file(folder.path + "/server_config.json");
    return nlohmann::json::parse(file).get<ServerConfig>();
}
Client Greet(const ServerConfig& config) {
    return Client(config.GetServerPort(), *Guid::Parse(config.GetServer()->connectUUID));
}
bool Ends(int process) {
    return Soon([&] { return kill(process, 0) != 0; });
}
}  // namespace

TEST(ServiceProcess, ListensForTheGameAndEndsWithIt) {
    TempFolder folder;
    int process;
    {
        LocalService service(folder.path, program);
        process = service.processId();
        Client client = Greet(ReadConfig(folder));
        client.Send(NetResumeCheckConnection{1});
        ASSERT_TRUE(client.Next());
        EXPECT_TRUE(client.isOpen());
    }
    EXPECT_TRUE(Ends(process));
    for (auto name : {"service.db", "server_config.json"}) {
        struct stat info {};
        ASSERT_EQ(stat((folder.path + "/" + name).c_str(), &info), 0) << name;
        EXPECT_EQ(info.st_mode & 0777, 0600u) << name;
    }
}

TEST(ServiceProcess, EndsWithAGameThatIsKilled) {
    TempFolder folder;
    int answers[2];
    ASSERT_EQ(pipe(answers), 0);
    int game = fork();
    if (game == 0) {
        Guarded("game", "start", [&] {
            LocalService service(folder.path, program);
            int process = service.processId();
            if (write(answers[1], &process, sizeof process)) pause();
        });
        _exit(1);
    }
    close(answers[1]);
    int process = 0;
    ASSERT_EQ(read(answers[0], &process, sizeof process), ssize_t(sizeof process));
    kill(game, SIGKILL);
    waitpid(game, nullptr, 0);
    EXPECT_TRUE(Ends(process));
}

TEST(ServiceProcess, OneThatHearsNothingMoreEndsNoGame) {
    TempFolder folder;
    const std::string dying = folder.Write("dying", "#!/bin/sh\nexec <&-\necho Ready\nexec sleep 1\n");
    std::filesystem::permissions(dying, std::filesystem::perms::owner_all);
    LocalService(folder.path, dying).TellPlayed(1);
}

TEST(ServiceProcess, SaysWhenItCannotStart) {
    TempFolder folder;
    EXPECT_THROW(LocalService(folder.path, "/no/such/program"), Error);
    EXPECT_THROW(LocalService(folder.Write("file", ""), program), Error);
}
