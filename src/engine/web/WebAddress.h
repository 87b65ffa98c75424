#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

// A name or value as it may stand in an address: "a b&c" becomes "a%20b%26c".
std::string EscapeForAddress(std::string_view text);
std::string UnescapeFromAddress(std::string_view text);

// Whether a server could be asked for it: well formed, and http or https.
bool IsServerAddress(const std::string& address);

// As the log may show it: a name and password may stand before the server, and a query may hold a key.
std::string WithoutPassword(std::string address);
std::string WithoutQuery(const std::string& address);  // and without password

// The file that "file:///folder/name" means, or "jar:file:///package!/name" for one inside the application's package,
// which is a folder here. Nothing for other addresses.
std::optional<std::string> LocalFileOf(std::string_view address);

}  // namespace Engine
