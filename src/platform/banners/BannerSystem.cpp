/*
 * Replaces the banner names and sets index back to 0; an empty list clears them.
 */
#include "platform/banners/BannerSystem.h"

#include "platform/sdk/TPSDK.h"

void BannerSystem::Set(std::optional<std::vector<std::string>> names) {
    if (!names) return;
    std::string line = "[BannerSystem] Set :";
    for (auto& name : *names) line += " " + name;
    TPSDK::PushLog(line);
    index = 0;
    banners = std::move(*names);
}
