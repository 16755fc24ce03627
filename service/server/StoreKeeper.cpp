#include "service/server/StoreKeeper.h"

#include <chrono>
#include <filesystem>

#include "runtime/base/Files.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "service/server/StoreMark.h"
#include "service/server/StoreSalvage.h"

namespace Service {
namespace {
// The first bytes only tell how often each was written.
bool HoldTheSame(const std::string& one, const std::string& other) {
    constexpr size_t header = 100;
    const std::string first = Files::Read(one).value_or(""), second = Files::Read(other).value_or("");
    return first.size() == second.size() && first.compare(header, first.npos, second, header) == 0;
}

DateTime LastChangeOf(const std::string& file) {
    const auto when = std::chrono::file_clock::to_sys(std::filesystem::last_write_time(file));
    return DateTime::FromUnix(double(std::chrono::system_clock::to_time_t(when)));
}

// A file that lives as long as this, and so does what SQLite puts beside it.
struct Passing {
    const std::string path;
    ~Passing() {
        std::error_code none;
        for (auto end : {"", "-wal", "-shm"}) std::filesystem::remove(path + end, none);
    }
};
}  // namespace

void StoreKeeper::Check() const {
    // Beside a file that could only be read, SQLite has left one that still can't be written.
    std::error_code none;
    std::filesystem::permissions(path + "-shm", std::filesystem::perms::owner_write, std::filesystem::perm_options::add,
                                 none);
    PutOtherLogAside();
    if (isGone()) {
        if (auto copy = LastGood()) throw DamagedStoreError(path + " is gone", copy->made);
        return;  // a new player
    }
    if (const std::string damage = DamageOf(path); !damage.empty()) {
        Log::Error(Format("{0} is damaged: {1}", path, damage));
        const std::string mended = path + ".mended";
        if (!Salvage(path, mended)) {
            const auto copy = LastGood();
            throw DamagedStoreError(path + " can't be mended", copy ? std::optional(copy->made) : std::nullopt);
        }
        Replace(mended);
        Log::Warning("All that it held could be read, and is in order again");
    }
    if (auto copy = Replaced())
        throw ReplacedStoreError(path + " took the place of another. Start with --go-back for that one, or --go-on",
                                 copy->made);
    GoOn();  // with what holds the same
    try {
        copies.Add([&](const std::string& copy) {
            const auto database = OpenDatabase(path);
            if (StoreMark::OfFile(database.get()) == 0) StoreMark::Renew(database.get());  // one from before the marks
            BackUp(database.get(), copy);
        });
    } catch (const std::exception& error) {
        Log::Warning(error.what());  // on a full disk one can still play
    }
}

bool StoreKeeper::isGone() const { return !Files::Exists(path) || std::filesystem::file_size(path) == 0; }

// There is one when another file was copied over the store, or took its place after the service was killed. What he had
// waits for his answer before the log leaves its place: whenever the power goes, he is asked.
void StoreKeeper::PutOtherLogAside() const {
    const std::string log = path + "-wal";
    if (!Files::Exists(log)) return;
    if (!isGone()) {
        const auto database = OpenDatabase(path);
        sqlite3_db_config(database.get(), SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
        if (StoreMark::isKnown(database.get())) return;
    }
    AddToLastCopy(log);
    if (auto copy = LastGood(); copy && !isGone() && replaced.All().empty())
        replaced.Add([&](const std::string& to) { BackUp(OpenDatabase(copy->path).get(), to); }, copy->made);
    Log::Warning(Format("The log beside {0} is of another file, and is kept as {1}", path, Files::KeepAside(log)));
    std::filesystem::remove(path + "-shm");
}

// Together they are all that he had. A new player has no copy yet: his log began with an empty file.
void StoreKeeper::AddToLastCopy(const std::string& log) const {
    const Passing whole{path + ".mended"};
    const auto copy = LastGood();
    Files::Write(whole.path, copy ? *Files::Read(copy->path) : "");
    if (!copy) sqlite3_exec(OpenDatabase(whole.path).get(), "PRAGMA user_version = 0", nullptr, nullptr, nullptr);
    std::filesystem::copy_file(log, whole.path + "-wal", std::filesystem::copy_options::overwrite_existing);
    const auto database = OpenDatabase(whole.path);
    if (StoreMark::isOfCopy(database.get()))
        copies.Add([&](const std::string& to) { BackUp(database.get(), to); }, LastChangeOf(log));
}

void StoreKeeper::GoBack() const {
    if (auto copy = Replaced()) return TakeBack(*copy);
    const std::string fresh = path + ".mended";
    if (auto copy = LastGood())
        std::filesystem::copy_file(copy->path, fresh, std::filesystem::copy_options::overwrite_existing);
    else
        Salvage(path, fresh);
    Replace(fresh);
}

void StoreKeeper::GoOn() const {
    for (auto& copy : replaced.All()) unchosen.Take(copy);
}

// None when the file in its place holds the same, or is damaged: that one goes back to its last copy.
std::optional<Copies::Copy> StoreKeeper::Replaced() const {
    const auto waiting = replaced.All();
    if (waiting.empty() || !Files::Exists(path) || !DamageOf(path).empty()) return {};
    return HoldTheSame(waiting.front().path, path) ? std::nullopt : std::optional(waiting.front());
}

// Both are there whenever the power goes.
void StoreKeeper::TakeBack(const Copies::Copy& copy) const {
    unchosen.Add([&](const std::string& other) { BackUp(OpenDatabase(path).get(), other); });
    for (auto end : {"-wal", "-shm"}) std::filesystem::remove(path + end);
    std::filesystem::rename(copy.path, path);
}

std::optional<Copies::Copy> StoreKeeper::LastGood() const {
    for (auto& copy : copies.All())
        if (DamageOf(copy.path).empty()) return copy;
    return {};
}

// What SQLite has put beside the damaged file belongs to that one alone.
void StoreKeeper::Replace(const std::string& by) const {
    for (auto file : {path + "-wal", path})
        if (Files::Exists(file)) Log::Warning("What was damaged is kept as " + Files::KeepAside(file));
    std::filesystem::remove(path + "-shm");
    std::filesystem::rename(by, path);
}
}  // namespace Service
