/*
 * Holds the fixed half of the guild's membership actions: the question, the toast, and how waiting
 * and refusal are handled. GuildController's methods pair a row with a request and pass both to
 * GuildActionRunner::Run. The rows are shared constants, so placeholders are filled in on a copy.
 * A row with a toast makes a success close all popups before done is called; a row without one
 * leaves the windows to the request's callbacks.
 */
#pragma once

#include "guild/actions/GuildActionRunner.h"

/// What the player is asked and told when they change who and what belongs to a guild. "%1" and "%2" are
/// filled in when the action is taken.
namespace Trovenna::MembershipTable {

// The guild itself

inline const GuildAction Create{
    .question = YesOrNo("CREATE GUILD", "You will have to pay %1 %2  to create guild\nAre you ok?"),
    .failure = GuildAction::AtOnce};
// Sets its own heading for a refusal, in place of the usual "Notification". The caller hears of
// the refusal once the player has confirmed the message, as OnOK is the default.
inline const GuildAction Edit{
    .question = Question{"EDIT GUILD INFO", "Do you want to change guild information?", "YES", "NO"},
    .toast = "Edit Guild Info successfully!",
    .refusalTitle = "Information"};
inline const GuildAction EditIncome{
    .question = Question{"EDIT INCOME", "You have changed the income.\nAre you sure?", "Yes", "No"},
    .toast = "Edit profit percentage successfully!",
    .waiting = Action::Nothing};
// AskingAbout puts the formatted amount in %1 and the currency's icon in %2. With a delay of 0 the
// toast appears directly after the popups close, not a quarter of a second later.
inline const GuildAction Withdraw{
    .question =
        Question{"INFORMATION", "You are withdrawing %1 %2  from your guild.\nAre you sure?", "YES", "NO"},
    .toast = "Transaction successful.",
    .toastDelay = 0};
// Has no toast, because the request's apply closes the menu windows and opens the guild selection
// itself.
inline const GuildAction Disband{
    .question =
        Parting({"DISBAND GUILD",
                 "You are about to disband this guild permanently.\nAre you sure about this?", "Yes", "No"}),
    .waiting = Action::Nothing};

// Coming and going

inline const GuildAction Join{
    Question{"JOIN GUILD", "Do you want to join this Guild?", "Yes", "Cancel", Opening::Over},
    "Join the guild successfully!"};
// Question and toast are given by position, as the first two fields of GuildAction. Changing the
// order of those fields would break the rows written this way.
inline const GuildAction Apply{Question{"APPLY GUILD", "Do you want to apply this Guild?", "Yes", "No"},
                               "Apply to join the guild successfully!"};
inline const GuildAction Approve{
    Question{"CONFIRMATION", "If you approve, this user will become a member of the guild.\nAre you sure?",
             "Yes", "No"},
    "Successfully approved!"};
inline const GuildAction Reject{
    Parting({"CONFIRMATION", "If you reject, this user cannot become a member of the guild.\nAre you sure?",
             "Yes", "No"}),
    "Reject successfully!"};
// Uses named fields because it sets waiting but leaves failure, which lies between, at its
// default.
inline const GuildAction Leave{
    .question = Parting({"LEAVE GUILD",
                         "When you leave the guild, you will not receive guild benefits.\n"
                         "All your horse will be returned to your farm.\n"
                         "Are you sure you want to leave this guild?",
                         "Yes", "No"}),
    .toast = "Leave guild successfully",
    .waiting = Action::Nothing};
inline const GuildAction Kick{
    Parting({"REMOVE FROM GUILD",
             "Only expel members when they violate guild rules.\nAre you sure you want to kick this member?",
             "Yes", "No"}),
    "Kick member successfully"};

// Roles

inline const GuildAction Promote{
    Question{"UPGRADE GUILD ROLE", "Would you like to upgrade this member to a\nmanager position?", "Yes",
             "No"},
    "Promote member successfully"};
// Chosen for any new role other than MANAGER, so its wording has to suit each of those.
inline const GuildAction Demote{
    Parting({"DOWNGRADE GUILD ROLE", "Would you like to downgrade this manager to a\nmember position?", "Yes",
             "No"}),
    "Demote member successfully"};
// The loss of rank announced here is also applied locally: on success CedeGuildMaster sets the
// player's role to MEMBER.
inline const GuildAction Cede{
    Parting(
        {"CEDE GUILD MASTER",
         "You are transferring guild master rights to this member.\n"
         "After transferring rights, you will only be a guild member, all of your guild master benefits will be lost.\n"
         "Do you want to cede to the guild master?",
         "Yes", "No"}),
    "Successfully ceded guild mastery!"};

// Blacklists

inline const GuildAction BlockUser{
    Parting({"SEND TO BLACKLIST",
             "You blacklist this player.\n"
             "When a player is blacklisted, he will be kicked out of the clan.\n"
             "All of his horses will also be kicked out of the guild.\n"
             "He also cannot bring horses into the guild from now on.\n"
             "Do you want to blacklist him?",
             "Yes", "No"}),
    "Send member to blacklist successfully"};
// "Cancel" in the text refers to the blacklisting, so it is "Yes" that lifts it. Without a toast,
// a success closes no popups and goes straight to the caller's done.
inline const GuildAction UnblockUser{Parting(
    {"CONFIRMATION", "If you cancel, this user will be removed from the guild's blacklist.\nAre you sure?",
     "Yes", "No"})};
// Only the toast has a placeholder: SendHorseToBlacklist puts the escaped horse name in %1. The
// question is shown as it stands.
inline const GuildAction BlockHorse{
    Parting(
        {"SEND TO BLACKLIST",
         "You are blacklisting this horse.\n"
         "When a horse is blacklisted, it will be kicked out of the guild and all transaction within the guild will be canceled.\n"
         "Players will also not be able to bring this horse into the clan from now on.\n"
         "Do you want to blacklist this horse?",
         "Yes", "No"}),
    "You have successfully blacklisted %1"};
// Like UnblockUser, "Yes" lifts the entry, and the caller alone shows that it worked.
inline const GuildAction UnblockHorse{Parting(
    {"CONFIRMATION", "If you cancel, this horse will be removed from the guild's blacklist.\nAre you sure?",
     "Yes", "No"})};

// A horse is removed in two steps, for it must not be entered in a race.

inline const GuildAction CheckHorse{
    .question =
        Parting({"REMOVE FROM GUILD", "Do you want to remove this horse from the guild?", "Yes", "No"}),
    .failure = GuildAction::Silently};
// Must stay without a question, for CheckHorse has already asked it and the player would have to
// agree twice. Unlike the silent check, a refusal here shows the server's message.
inline const GuildAction RemoveHorse{.toast = "You have successfully removed the horse from the guild"};

}  // namespace Trovenna::MembershipTable
