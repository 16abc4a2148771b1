/*
 * Serves the routes through which players see profiles and balances and change their own name,
 * avatar and linked vrxId. The reading handlers fill a record from game.state and hand it to
 * Accept. The writing handlers change a copy of request.account and store it with accounts.Save as
 * their last step, so a Refusal thrown on the way leaves the stored account as it was.
 */
#include "server/account/UserEndpoints.h"

#include "api/records/AccountRecords.h"
#include "server/Clock.h"
#include "server/account/Names.h"
#include "server/http/Fields.h"
#include "server/http/FormData.h"

namespace server {

namespace {

// The counts come from the career that the races give for this account as an owner. The rate is a
// percentage of first places: 2 firsts in 8 races give 25. Without races it is 0, which keeps the
// division from running on a zero.
Answer ShowUser(Game& game, const Account& account) {
    const Career career = game.state.races.CareerOf(Races::Rivals::Owners, account.id);

    Trovenna::UserInfomation user;
    user.id = account.id;
    user.name = account.name;
    user.public_address = account.address;
    user.win_count = career.Wins();
    user.lose_count = career.races - career.Wins();
    user.first_count = career.first;
    user.second_count = career.second;
    user.third_count = career.third;
    user.avatar = game.files.AddressOf(account.avatar);
    user.description = account.description;
    user.win_rate = career.races ? 100.f * float(career.first) / float(career.races) : 0;
    user.total_race = career.races;
    user.total_horse = int(game.state.horses.OwnedOrRentedBy(account.id).size());
    user.email = account.email;
    user.vrx_id = account.vrxId;
    user.first_web_login = account.firstWebLogin;
    user.guild_tag = game.state.guilds.Find(account.guildId).tag;
    user.guild_id = account.guildId;
    user.role_in_guild = account.guildRole;
    user.joining_date = UnixSeconds::Of(account.joinedAt);
    return Accept(Trovenna::UserInfomationResponse{200, user});
}

// Changes only the account passed in, so the caller has to save it. simplified() trims the ends
// and shrinks inner runs of whitespace to one space before the length is measured: "  Red   Fox "
// counts as the 7 characters of "Red Fox". The name is assigned last, after both checks have
// passed.
void Rename(Account& account, const QString& name) {
    const QString clean = name.simplified();
    if (clean.isEmpty() || clean.size() > 30) throw Refusal{400, "A name has 1 to 30 characters."};
    RequireReadable(clean);
    account.name = clean;
}

}  // namespace

void AddUserEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/user/information",
         [&game](const Request& request) { return ShowUser(game, request.account); }},

        {"GET", "/user/information/{0}",
         [&game](const Request& request) {
             auto account = game.state.accounts.Find(request.Id(0));
             if (!account) throw Refusal{400, "There is no such player."};
             account->email = account->vrxId = QString();  // nobody else's business
             // ShowUser copies email and vrxId into the record as they stand, so they have to be
             // blanked before this call. The route for one's own profile passes request.account
             // and shows both.
             return ShowUser(game, *account);
         }},

        {"GET", "/user/user-items",
         [&game](const Request& request) {
             Trovenna::ResourceResponse response{200, {200, {}, {}}};
             // The pairs come as currency and amount, but the record takes the amount first. This
             // route reads the InGame purse, while /user/user-tokens reads the Wallet.
             for (const auto& [currency, amount] :
                  game.state.accounts.Balances(request.account.id, Accounts::Purse::InGame))
                 response.data.items.append({amount, currency});
             return Accept(response);
         }},

        {"GET", "/user/user-tokens",
         [&game](const Request& request) {
             Trovenna::UserTokensResponse response{200, {}};
             for (const auto& [currency, amount] :
                  game.state.accounts.Balances(request.account.id, Accounts::Purse::Wallet))
                 response.data.tokens.append({amount, currency});
             return Accept(response);
         }},

        // The partner platform knows the same names and passwords as this server.
        {"POST", "/user/connect-vrx",
         [&game](const Request& request) {
             const auto fields = ReadFields(request.body);
             if (!game.state.accounts.FindByPassword(fields["username"], fields["password"]))
                 throw Refusal{400, "Your email or password is incorrect."};
             // The request is const, so the changes go into a copy. What is linked is the username
             // as it was sent, not an id of the account that the lookup found.
             Account account = request.account;
             account.vrxId = fields["username"];
             account.firstWebLogin = false;
             game.state.accounts.Save(account);
             return Done();
         }},

        // The horses stand in this server's own state, so the collection is always the newest.
        {"GET", "/user/sync-horse", [](const Request&) { return Done(); }},

        {"POST", "/user/update-basic-information",
         [&game](const Request& request) {
             Account account = request.account;
             Rename(account, ReadFields(request.body)["name"]);
             game.state.accounts.Save(account);
             return Done();
         }},

        {"POST", "/user/update-information",
         [&game](const Request& request) {
             const FormData form = FormData::Read(request.headers.value("content-type"), request.body);
             Account account = request.account;
             // Either part may be missing, and what is missing stays unchanged. The name goes
             // first, so that a refused one ends the request before the picture is added to the
             // uploads.
             if (form.fields.contains("name")) Rename(account, form.fields["name"]);
             if (form.files.contains("avatarFile"))
                 account.avatar = game.state.uploads.Add(form.files["avatarFile"].content);
             game.state.accounts.Save(account);
             return Done();
         }},
    });
}

}  // namespace server
