#include "service/server/Store.h"

#include <sys/stat.h>

#include <filesystem>

#include "runtime/base/Copies.h"
#include "runtime/base/Files.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "service/server/Day.h"
#include "service/server/StoreMark.h"
#include "service/server/StoreSalvage.h"

namespace Service {
namespace {
constexpr int mostPagesInLog = 1000, waitsForOthers = 5000;  // of 4 KB each; ms

// Its owner alone reads the store, its copies and the files that SQLite puts beside it.
struct OwnerOnly {
    mode_t others = umask(077);
    ~OwnerOnly() { umask(others); }
};

void TellUnixTime(sqlite3_context* context, int, sqlite3_value**) { sqlite3_result_int64(context, Day::UnixNow()); }
}  // namespace

Store::Store(const std::string& path, const Schema::Topics& topics) : path(path) {
    OwnerOnly ownerOnly;
    Open();
    StepsDone done = ReadStepsDone();
    for (auto& [topic, count] : done)
        if (!topics.contains(topic) || count > topics.at(topic).size())
            throw NewerStoreError(path + " was saved by a newer version of the game, and is left as it is");
    const bool isOld =
        std::ranges::any_of(topics, [&](auto& topic) { return done[topic.first] != topic.second.size(); });
    if (isOld) PutCopyAside(path, done);  // with the mark from before: who puts it back is asked
    KeepLog();
    if (isOld) Upgrade(topics);
}

Store::~Store() {
    try {
        StayInFile();
    } catch (const std::exception& error) {
        Log::Warning(error.what());
    }
}

void Store::Open() {
    sqlite3* opened = nullptr;
    int result = sqlite3_open(path.c_str(), &opened);
    database.reset(opened);
    if (result != SQLITE_OK) Fail("can't open " + path);
    sqlite3_extended_result_codes(opened, 1);
    sqlite3_busy_timeout(opened, waitsForOthers);
    sqlite3_create_function(opened, "unixepoch", 0, SQLITE_UTF8 | SQLITE_INNOCUOUS, nullptr, TellUnixTime, nullptr,
                            nullptr);
}

// A change is on the disk before it is answered: not even a power cut takes back what a player was told he has.
void Store::KeepLog() {
    for (auto sql : {"PRAGMA journal_mode = WAL", "PRAGMA synchronous = FULL", "PRAGMA foreign_keys = ON"}) Run(sql);
    // Else SQLite itself begins the log anew.
    auto count = [](void* pages, sqlite3*, const char*, int all) { return *static_cast<int*>(pages) = all, SQLITE_OK; };
    sqlite3_wal_hook(database.get(), count, &pagesInLog);
    ReadStepsDone();  // the log begins with the first look into the store
    files = NumbersNow();
    BeginLog();
}

void Store::BeginLog() {
    StoreMark::Turn(database.get());
    StayInFile();
}

void Store::BeginNextLogOnceFull() {
    if (pagesInLog < mostPagesInLog) return;
    StayInFile();
    sqlite3_busy_timeout(database.get(), 0);
    const int result = sqlite3_wal_checkpoint_v2(database.get(), "main", SQLITE_CHECKPOINT_RESTART, nullptr, nullptr);
    sqlite3_busy_timeout(database.get(), waitsForOthers);
    if (result != SQLITE_OK) return;  // somebody reads the file
    AddCopy();
    BeginLog();
}

void Store::AddCopy() const {
    try {
        Copies(path).Add([&](const std::string& copy) { BackUp(database.get(), copy); });
    } catch (const std::exception& error) {
        Log::Warning(error.what());  // on a full disk one can still play
    }
}

Store::FileNumbers Store::NumbersNow() const {
    FileNumbers numbers;
    for (size_t i = 0; auto& file : {path, path + "-wal"}) {
        struct stat info {};
        stat(file.c_str(), &info);
        numbers[i++] = {info.st_dev, info.st_ino};
    }
    return numbers;
}

// What is copied over the file leaves its name and its number, but not its mark. The log then stays out of it for good:
// even if the file came back, what was read meanwhile was the other's.
void Store::StayInFile() {
    const auto now = StoreMark::OfFile(database.get());
    if (!isOverwritten && now == mark) return;
    if (!isOverwritten && !StoreMark::isKnown(database.get())) {
        isOverwritten = true;
        news = News::IsReplaced;
        sqlite3_db_config(database.get(), SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
    }
    if (isOverwritten) throw ReplacedStoreError("another file was copied over " + path + ", and is left as it is");
    if (StoreMark::Renew(database.get())) mark = now;
}

void Store::StayInFolder() {
    StayInFile();
    const auto [data, log] = NumbersNow();
    if (FileNumbers{data, log} == files) return;
    if (data != files[0] && data.second) Refuse();
    OwnerOnly ownerOnly;
    if (data != files[0])
        PutBack();
    else if (Value<int>("PRAGMA wal_checkpoint(TRUNCATE)") != 0)  // only the log is gone
        throw StoreError(path + "-wal is gone, and what it held can't be written elsewhere");
    statements.clear();
    database.reset();
    Open();
    AddCopy();
    KeepLog();
    news = News::WasPutBack;
    Log::Warning(path + " was deleted while it was open, and has been put back");
}

// With the log of this one beside it, the other file would be damaged by the next who opens it.
void Store::Refuse() {
    if (!isReplaced) {
        // Where later starts throw nothing away.
        Copies(path + ".replaced").Add([&](const std::string& copy) { BackUp(database.get(), copy); });
        isReplaced = true;
        news = News::IsReplaced;
        AddCopy();  // should the other file be damaged
    }
    if (NumbersNow()[1] == files[1]) DropLog();
    throw ReplacedStoreError(path + " is another file now. What it held is kept among its copies");
}

void Store::DropLog() const {
    for (auto end : {"-wal", "-shm"}) std::filesystem::remove(path + end);
}

// What still lies beside it belongs to the one that is gone.
void Store::PutBack() {
    const std::string copy = path + ".new";
    try {
        Files::MakeFolder(std::filesystem::path(path).parent_path());
        BackUp(database.get(), copy);
        if (Files::Exists(path)) throw Error("another file has come meanwhile");
        DropLog();
        std::filesystem::rename(copy, path);
    } catch (const std::exception& error) {
        std::error_code none;
        std::filesystem::remove(copy, none);  // the disk may be full
        throw StoreError(Format("{0} is gone, and can't be put back: {1}", path, error.what()));
    }
}

Store::StepsDone Store::ReadStepsDone() {
    StepsDone done;
    if (Value<int>("SELECT 1 FROM sqlite_schema WHERE name = 'schemaSteps'"))
        for (auto& [topic, count] : Rows<std::string, size_t>("SELECT topic, done FROM schemaSteps"))
            done[topic] = count;
    return done;
}

void Store::PutCopyAside(const std::string& path, const StepsDone& done) {
    if (!Value<int>("SELECT 1 FROM sqlite_schema")) return;  // a new one
    size_t steps = 0;
    for (auto& [topic, count] : done) steps += count;
    const std::string copy = Format("{0}.before-{1}", path, steps + 1);
    std::filesystem::remove(copy);  // of a try that failed, and so changed nothing
    try {
        Run("VACUUM INTO ?", copy);
    } catch (...) {
        std::filesystem::remove(copy);  // the disk may be full
        throw;
    }
}

void Store::Upgrade(const Schema::Topics& topics) {
    Transact([&] {
        Run("CREATE TABLE IF NOT EXISTS schemaSteps (topic TEXT PRIMARY KEY, done INTEGER NOT NULL) WITHOUT ROWID");
        StepsDone done = ReadStepsDone();
        for (auto& [topic, steps] : topics) {
            for (size_t step = done[topic]; step < steps.size(); ++step)
                if (sqlite3_exec(database.get(), steps[step], nullptr, nullptr, nullptr) != SQLITE_OK)
                    Fail(steps[step]);
            Run("INSERT OR REPLACE INTO schemaSteps (topic, done) VALUES (?, ?)", topic, steps.size());
        }
        return true;
    });
}

void Store::Transact(const std::function<bool()>& work) {
    StayInFolder();
    Run("BEGIN IMMEDIATE");
    try {
        const bool isKept = work();
        if (isKept) StayInFile();  // all that it has read was its own
        Run(isKept ? "COMMIT" : "ROLLBACK");
    } catch (...) {
        // A full disk may have ended the transaction already.
        if (!sqlite3_get_autocommit(database.get())) Run("ROLLBACK");
        throw;
    }
}

// Not by Run: a statement that is prepared already would change nothing.
void Store::WaitForDisk(bool isOn) {
    const char* sql = isOn ? "PRAGMA synchronous = FULL" : "PRAGMA synchronous = NORMAL";
    if (sqlite3_exec(database.get(), sql, nullptr, nullptr, nullptr) != SQLITE_OK)
        Log::Error(Format("the store: {0} ({1})", sqlite3_errmsg(database.get()), sql));
}

void Store::Fail(sqlite3* database, std::string_view what) {
    const std::string why = std::string("the store: ") + sqlite3_errmsg(database) + " (" + std::string(what) + ")";
    if (IsDamage(sqlite3_extended_errcode(database))) throw DamagedStoreError(why);
    throw StoreError(why);
}

Store::Query::Query(Store& store, std::string_view sql) {
    auto kept = store.statements.find(sql);
    if (kept == store.statements.end()) {
        if (sqlite3_prepare_v3(store.database.get(), sql.data(), int(sql.size()), SQLITE_PREPARE_PERSISTENT, &statement,
                               nullptr) != SQLITE_OK)
            store.Fail(sql);
        kept = store.statements.emplace(sql, statement).first;
    }
    statement = kept->second.get();
}

Store::Query::~Query() {
    sqlite3_reset(statement);
    sqlite3_clear_bindings(statement);
}

bool Store::Query::Step() {
    int result = sqlite3_step(statement);
    if (result == SQLITE_ROW) return true;
    if (result == SQLITE_DONE) return false;
    Fail(sqlite3_db_handle(statement), sqlite3_sql(statement));
}

void Store::Query::BindText(int index, std::string_view text) {
    sqlite3_bind_text(statement, index, text.data(), int(text.size()), SQLITE_STATIC);
}

void Store::Query::CheckCount(int bound) const {
    if (bound != sqlite3_bind_parameter_count(statement))
        throw StoreError(std::string("the store: a statement needs another number of values (") +
                         sqlite3_sql(statement) + ")");
}

std::string Store::Query::Text(int index) const {
    auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, index));
    return text ? std::string(text, size_t(sqlite3_column_bytes(statement, index))) : std::string();
}

Schema::Schema(const char* topic, Steps steps) {
    if (!all().emplace(topic, std::move(steps)).second) throw Error(Format("two topics are named {0}", topic));
}

Schema::Topics& Schema::all() {
    static Topics all;
    return all;
}
}  // namespace Service
