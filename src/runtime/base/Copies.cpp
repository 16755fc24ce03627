#include "runtime/base/Copies.h"

#include <algorithm>
#include <bit>
#include <cstdio>
#include <filesystem>
#include <set>

#include "runtime/base/Clock.h"
#include "runtime/base/Files.h"
#include "runtime/base/Format.h"

namespace {
constexpr size_t alwaysKept = 3;
constexpr int overAWeek = 4, oldestAge = 6;  // a month and more
constexpr size_t mostOfAnyAge = 16;
constexpr std::string_view unfinished = ".new";

// 0 is today, 1 yesterday, 2 two or three days ago, 3 up to a week … What is still to come counts as the oldest.
int AgeOf(const Copies::Copy& copy) {
    const int days = (Clock::UtcNow() - copy.made).days();
    return days < 0 ? oldestAge : int(std::bit_width(unsigned(days)));
}
}  // namespace

Copies::Copies(const std::string& file) {
    const std::filesystem::path path(file);
    folder = path.parent_path() / "copies";
    name = path.filename();
}

std::vector<Copies::Copy> Copies::All() const {
    std::vector<Copy> copies;
    std::error_code none;
    for (auto& entry : std::filesystem::directory_iterator(folder, none)) {
        const std::string file = entry.path().filename();
        int number = 0, length = 0;
        long long time = 0;
        if (!file.starts_with(name + ".")) continue;
        if (std::sscanf(file.c_str() + name.size() + 1, "%d-%lld%n", &number, &time, &length) != 2) continue;
        if (name.size() + 1 + size_t(length) != file.size()) continue;  // one that was never finished
        copies.push_back({number, DateTime::FromUnix(double(time)), entry.path()});
    }
    std::ranges::sort(copies, std::greater(), &Copy::number);
    return copies;
}

void Copies::Take(const Copy& copy) const {
    std::filesystem::rename(copy.path, Next(copy.made));
    Thin();
}

std::string Copies::Next(DateTime made) const {
    const auto all = All();
    const int number = all.empty() ? 1 : all.front().number + 1;
    return Format("{0}/{1}.{2}-{3}", folder, name, number, int64_t(made.toUnix()));
}

std::string Copies::Begin(DateTime made) const {
    Files::MakeFolder(folder);
    RemoveUnfinished();  // whoever made it was killed
    return Next(made) + std::string(unfinished);
}

void Copies::RemoveUnfinished() const {
    std::vector<std::filesystem::path> left;
    for (auto& entry : std::filesystem::directory_iterator(folder))
        if (const std::string file = entry.path().filename();
            file.starts_with(name + ".") && file.ends_with(unfinished))
            left.push_back(entry.path());
    for (auto& path : left) std::filesystem::remove(path);
}

void Copies::Finish(const std::string& path) const {
    std::filesystem::rename(path, path.substr(0, path.rfind('.')));
    Thin();
}

// Of each age the oldest stays, so that it can grow older still. What isn't of the last month goes once there is one of
// some weeks ago: until then the clock may be wrong.
void Copies::Thin() const {
    const auto all = All();
    const bool isClockRight = std::ranges::any_of(all, [](auto& copy) {
        const int age = AgeOf(copy);
        return age >= overAWeek && age < oldestAge;
    });
    std::set<int> ages;
    for (size_t i = all.size(); i-- > alwaysKept;) {
        const int age = AgeOf(all[i]);
        const bool isTooMany = age < oldestAge ? !ages.insert(age).second : isClockRight || i >= mostOfAnyAge;
        if (isTooMany) std::filesystem::remove(all[i].path);
    }
}
