/*
 * Asks the device layer for screen, storage, network, clipboard and battery without opening a
 * window, then checks which addresses may be opened and where the game's folders lie. The folder
 * test works by changing environment variables, which stay changed for the rest of the process.
 */
#include "runtime/device/Device.h"

#include <gtest/gtest.h>
#include <sys/stat.h>

#include "runtime/base/Log.h"
#include "runtime/device/Folders.h"
#include "tests/runtime/TemporaryFolder.h"

TEST(Device, WorksWithoutAWindow) {
    TemporaryFolder folder;
    Folders::Use(folder.path);
    EXPECT_GT(Device::ScreenSize().x, 0);
    EXPECT_GT(Device::FreeSpace(), 0);
    EXPECT_EQ(Device::NetworkTo("127.0.0.1"), Device::Network::Lan);
    Device::SetClipboard("Kim");
    EXPECT_EQ(Device::Clipboard(), "Kim");
    float battery = Device::BatteryLevel();
    EXPECT_TRUE(battery >= 0 && battery <= 1);
}

TEST(Device, OpensOnlySafePages) {
    // Static, so that the listener can reach it without capturing anything.
    static int warnings;
    Log::Listen([](Log::Level, std::string_view) { ++warnings; });
    // The count starts anew for each address; a refusal is recognised by exactly one warning.
    auto refuses = [](const char* url) {
        warnings = 0;
        Device::OpenUrl(url);
        return warnings == 1;
    };
    for (auto url : {"", "https://", "http://example.org", "file:///etc/passwd", "--help", "https://a b", "https://a\n",
                     "https://a/$(x)`y`", "javascript:alert(1)"})
        EXPECT_TRUE(refuses(url)) << url;
    EXPECT_FALSE(refuses("https://example.org/news?id=5&lang=en#top"));
}

TEST(Folders, FollowTheDesktopOrOneFolder) {
    TemporaryFolder home;
    setenv("HOME", home.path.c_str(), 1);
    setenv("XDG_CONFIG_HOME", (home / "conf").c_str(), 1);
    // A relative path is not accepted here, so the cache falls back to .cache below HOME.
    setenv("XDG_CACHE_HOME", "relative", 1);
    unsetenv("XDG_DATA_HOME");
    EXPECT_EQ(Folders::Config(), home / "conf/rexball");
    EXPECT_EQ(Folders::Cache(), home / ".cache/rexball");
    EXPECT_EQ(Folders::Data(), home / ".local/share/rexball");
    struct stat about {};
    // Asking for the folder has already created it, open to its owner alone.
    ASSERT_EQ(stat(Folders::Data().c_str(), &about), 0);
    EXPECT_EQ(about.st_mode & 0777, 0700u);
    // From here the chosen folder wins over the environment, with the cache inside it.
    Folders::Use(home / "here");
    EXPECT_EQ(Folders::Config(), home / "here");
    EXPECT_EQ(Folders::Cache(), home / "here/cache");
}
