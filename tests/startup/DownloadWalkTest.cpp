#include <httplib.h>

#include <nlohmann/json.hpp>
#include <thread>

#include "tests/Walk.h"

using namespace std::chrono_literals;

namespace {
enum class Line { Slow, Fast, Cut };
std::atomic<Line> line;

// The real service behind a line on which the largest package gets stuck half way, until the test says how it goes on.
struct DownloadWalk : Walk {
    LocalService service{data.path, Build() / "rexball-service"};
    httplib::Server between;
    std::thread thread;
    std::string server;

    DownloadWalk() {
        line = Line::Slow;
        auto config = nlohmann::json::parse(*Files::Read(data / "server_config.json"));
        std::string host = config["downloadHost"];
        std::string ours = "http://127.0.0.1:" + std::to_string(between.bind_to_any_port("127.0.0.1"));
        between.Get(".*", [=](const httplib::Request& asked, httplib::Response& answer) {
            std::string body = httplib::Client(host).Get(asked.path)->body;
            if (asked.path.ends_with("/playerphoto.pack")) return Trickle(std::move(body), answer);
            if (asked.path.ends_with("/PatchList.json")) body = std::regex_replace(body, std::regex(host), ours);
            answer.set_content(body, "application/octet-stream");
        });
        thread = std::thread([this] { between.listen_after_bind(); });
        config["downloadHost"] = ours;
        Files::Write(data / "server_config.json", config.dump());
        server = "127.0.0.1:" + config["serverList"][0]["serverPort"].get<std::string>();
    }
    ~DownloadWalk() override {
        line = Line::Cut;
        between.stop();
        thread.join();
    }

    static void Trickle(std::string body, httplib::Response& answer) {
        answer.set_content_provider(body.size(), "application/octet-stream",
                                    [body](size_t at, size_t left, httplib::DataSink& sink) {
                                        size_t count = line == Line::Fast ? left : at ? 1 : left / 2;
                                        if (count == 1) std::this_thread::sleep_for(50ms);
                                        return line != Line::Cut && sink.write(body.data() + at, count);
                                    });
    }
};
}  // namespace

TEST_F(DownloadWalk, BothGamesArePlayedWhileItRuns) {
    EXPECT_TRUE(Play("login-games", "--seed 1 --service " + server, {{"hurry", [] { line = Line::Fast; }}}));
}

TEST_F(DownloadWalk, TheLineIsCutInTheMiddleOfAPackage) {
    EXPECT_TRUE(Play("login-line-cut", "--service " + server,
                     {{"cut", [] { line = Line::Cut; }}, {"mended", [] { line = Line::Fast; }}}));
}

TEST_F(DownloadWalk, TheTutorialIsPlayedOnTopOfIt) {
    EXPECT_TRUE(Play("login-tutorial", "--service " + server, {{"hurry", [] { line = Line::Fast; }}}));
}
