#include "service/server/Hosting.h"

#include <functional>
#include <nlohmann/json.hpp>

#include "foundation/config/ServerConfig.h"
#include "net/wire/SecureRandom.h"
#include "runtime/base/Files.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/socket/TlsInvitation.h"

namespace Service {
namespace {
// From the upper end on, the system gives them to any program that calls somebody.
constexpr int firstPort = 20'000, endOfPorts = 32'768;
constexpr auto hostingFile = "/hosting.json", hostFile = "/host.json";

Socket ListenAnywhere(const std::string& address) {
    while (true) {
        try {
            return Socket::Listen(uint16_t(firstPort + SecureRandom<uint16_t>() % (endOfPorts - firstPort)), address);
        } catch (const Socket::PortTaken&) {  // there are others
        }
    }
}
// Reads what was kept there. A damaged file keeps nobody from playing: it is put aside, and what it held is made anew.
// False for such a one.
bool ReadKept(const std::string& file, const std::function<void(const nlohmann::json&)>& read) {
    const auto text = Files::Read(file);
    if (!text) return true;
    try {
        read(nlohmann::json::parse(*text));
        return true;
    } catch (const std::exception& error) {
        Log::Warning(Format("{0} is damaged, and kept as {1}: {2}", file, Files::KeepAside(file), error.what()));
        return false;
    }
}
}  // namespace

// All that is kept. host.json lacks what friends need to get in, so that they can be given it anew.
struct Hosting::Keys {
    std::string id, certificate, key, client, pass;
    Ports ports;

    NLOHMANN_DEFINE_TYPE_INTRUSIVE_WITH_DEFAULT(Keys, id, certificate, key, client, pass, ports)

    void Check() const {
        for (auto& name : {id, client})
            if (!name.empty() && !Guid::Parse(name)) throw Error("nobody is named so");
        if (!certificate.empty()) TlsIdentity(certificate, key, pass);
    }
    // What lets friends in stands in the file for them too.
    void ReadInvitation(const std::string& folder) {
        try {
            const auto file = nlohmann::json::parse(Files::Read(folder + "/" + invitation).value_or(""));
            const auto config = file.get<ServerConfig>();
            const auto given = TlsInvitation::Read(config.certificate);
            Keys all = *this;
            all.client = config.serverList.at(0).connectUUID;
            all.pass = given.pass;
            all.Check();
            if (given.certificate == certificate) *this = all;
        } catch (const std::exception& error) {
            Log::Warning(std::string("Friends need a new file: ") + error.what());
        }
    }
    // What is missing is made.
    static Keys Read(const std::string& folder) {
        auto all = nlohmann::json::object();
        auto read = [&](auto file) {
            return ReadKept(folder + file,
                            [&](const nlohmann::json& kept) { kept.get<Keys>().Check(), all.update(kept); });
        };
        const bool isDamaged = !read(hostingFile);
        read(hostFile);
        Keys keys = all;
        if (isDamaged && !keys.certificate.empty()) keys.ReadInvitation(folder);
        if (keys.client.empty()) keys.client = Guid::Random().ToString();
        if (keys.id.empty()) keys.id = keys.client;
        if (keys.certificate.empty()) {
            const TlsIdentity made = TlsIdentity::Make();
            keys.certificate = made.certificate;
            keys.key = made.key;
        }
        if (keys.pass.empty()) {
            const TlsIdentity friends = TlsIdentity::Make();
            keys.pass = friends.certificate + friends.key;
        }
        std::erase_if(keys.ports, [](auto& door) { return door.second >= endOfPorts; });
        return keys;
    }
    void Write(const std::string& folder) const {
        nlohmann::json all = *this;
        Files::Write(folder + hostingFile, all.dump(4) + "\n");
        all.erase("client"), all.erase("pass");
        Files::Write(folder + hostFile, all.dump(4) + "\n");
    }
};

Hosting::Hosting(std::string folder, std::string address) : Hosting(folder, std::move(address), Keys::Read(folder)) {}

Hosting::Hosting(std::string folder, std::string address, Keys keys)
    : folder(std::move(folder)),
      address(std::move(address)),
      client(Guid::Parse(keys.client).value()),
      identity(keys.certificate, keys.key, keys.pass),
      pass(keys.pass),
      host(keys.id) {
    keys.Write(this->folder);  // friends know them, even if no port can be had now
    TakePorts(keys.ports);
    keys.Write(this->folder);
}

void Hosting::TakePorts(Ports& ports) {
    using enum SERVER_TYPE;
    const std::string number = Socket::LookUp(address);
    for (const std::string& door : {NameOf(GSERVER), NameOf(ASERVER), NameOf(CHAMPSERVER), std::string(downloads)}) {
        auto kept = ports.find(door);
        doors[door] = kept == ports.end() ? ListenAnywhere(number) : Socket::Listen(uint16_t(kept->second), number);
        ports[door] = doors[door].port();
    }
}

Socket Hosting::Open(const std::string& door) { return std::move(doors.at(door)); }

bool Hosting::WriteInvitation(int gamePort, const std::string& downloadHost) const {
    ServerConfig config;
    config.selectedConfig = "friend";
    config.serverList = {{"friend", address, std::to_string(gamePort), 0, "", client.ToString()}};
    config.downloadHost = downloadHost;
    config.certificate = TlsInvitation{identity.certificate, pass}.Text();
    nlohmann::json all = config;
    all["host"] = host;
    const std::string file = folder + "/" + invitation, text = all.dump(4) + "\n";
    const auto before = Files::Read(file);
    Files::Write(file, text);
    return before && before != text;
}
}  // namespace Service
