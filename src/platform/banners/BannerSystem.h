#pragma once
#include <optional>
#include <string>
#include <vector>

// The names of the platform's banners that the lobby asked for. TPSDK::ShowBanner is what shows one.
class BannerSystem {
public:
    static void Set(std::optional<std::vector<std::string>> names);  // none changes nothing
    static void ShowBanner() {}

    static inline int index = 0;
    static inline std::vector<std::string> banners;
};
