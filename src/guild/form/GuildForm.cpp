/*
 * Edits and checks a guild's texts, policy and logo for both founding and editing. Each typed text
 * is cleaned, written back and checked before the form reports a change, so listeners find the
 * cleaned input. Fill loads a guild into the controls without reporting changes, and Content turns
 * them back into the form that is sent. The error functions serve both the message line and the
 * final check, which keeps the two in agreement.
 */
#include "guild/form/GuildForm.h"

#include "api/ServerSettings.h"
#include "base/FunctionUtils.h"
#include "base/GameBuildConfig.h"
#include "base/StringUtils.h"
#include "guild/GuildController.h"
#include "kit/Texts.h"

namespace Trovenna {

namespace {

bool HasOuterBlank(const QString& text) {
    return text.startsWith(' ') || text.endsWith(' ');
}

// What is wrong with each text; nothing for a valid one.

QString GuildNameError(const QString& name) {
    if (HasOuterBlank(name)) return "You can't use space before or after name";
    if (name.contains("  ")) return "You can't use more than one space between text";
    // The length is measured on the finished name: 2 characters fail, 3 pass. The upper bound of
    // 20 is kept by the field's limit.
    return StringUtils::FinishedName(name).size() > 2 ? "" : "Length must be between 3 and 20!";
}

QString GuildTagError(const QString& tag) {
    if (HasOuterBlank(tag)) return "You can't use space before or after guild tag";
    if (tag.contains(' ')) return "Guild Tag cannot contain space";
    // Together with the field's limit of 3, this leaves exactly 3 characters as valid.
    return tag.size() > 2 ? "" : "Guild tag had length 3 characters!";
}

QString GuildDescriptionError(const QString& description) {
    // 49 fails and 50 passes, counted in QString's UTF-16 units; a line break counts as one.
    return description.size() < 50 ? "Min 50 characters!" : "";
}

}  // namespace

// Runs once from the constructor, when the controls already exist as members. It sets the limits
// first and then connects the listeners.
void GuildForm::SetUp() {
    _ipfGuildName.SetLimit(20);
    _ipfGuildTag.SetLimit(3);
    _ipfGuildDescription.SetContent(InputField::Lines);
    _ipfTotalRace.mostDigits = 6;
    _tmpTextHyperLink.SetText(
        QString("I have read and accept this <link=\"%1\"><color=#009DF8><u>system policy</u></color></link>")
            .arg(ServerSettings::For(GameBuildConfig::instance().serverMode).GUILD_SYSTEM_POLICY_URL));

    using Rule = QString (*)(const QString&);
    const auto watch = [this](InputField& field, Rule clean, Rule errorOf) {
        // The order matters: the cleaned text goes back silently, so that this listener is not
        // called again, and the error is judged on what the field then holds. While typing, the
        // message is about this field alone.
        field.changed.AddListener(this, [=, this, &field](const QString& typed) {
            field.SetTextSilently(clean(typed));
            _txtErrorMessageInputGuild.SetText(errorOf(field.GetText()));
            changed.Dispatch();
        });
        // Leaving the field widens the message to the whole form, so an error in another text
        // comes into sight.
        field.ended.AddListener(this,
                                [this](const QString&) { _txtErrorMessageInputGuild.SetText(FirstError()); });
    };
    watch(_ipfGuildName, StringUtils::RemoveSpecialCharacters, GuildNameError);
    _ipfGuildName.ended.AddListener(this, [this](const QString& name) {
        _ipfGuildName.SetTextSilently(StringUtils::FinishedName(name));
    });
    watch(_ipfGuildTag, StringUtils::RemoveSpecialAndNonEnglishCharacters, GuildTagError);
    watch(_ipfGuildDescription, StringUtils::ToUTF32, GuildDescriptionError);
    // The keys stay in a text when a toggle is pressed, but the player has done with it.
    Signals::Get<OnControlPressed>().AddListener(this, [this](const Selectable* pressed) {
        for (const InputField* text : {&_ipfGuildName, &_ipfGuildTag, &_ipfGuildDescription})
            if (text->IsFocused() && text != pressed) _txtErrorMessageInputGuild.SetText(FirstError());
    });

    _ipfTotalRace.edited.AddListener(this, [this](double) { changed.Dispatch(); });
    for (Toggle* toggle : {&_toggleNeedApproval, &_toggleSystemPolicy})
        toggle->changed.AddListener(this, [this](bool) { changed.Dispatch(); });
    logo.changed.AddListener(this, [this] { changed.Dispatch(); });
}

void GuildForm::Reset() {
    Fill({});
}

void GuildForm::Init() {
    const GuildRecord guild = GuildController::Instance()->MyGuildInfo.value_or(GuildRecord());
    // The values go by position: name, avatar, description, approval, tag, total race. Without a
    // guild, an empty record is used.
    Fill({guild.name, guild.avatar, guild.description, guild.private_guild, guild.guild_tag,
          guild.guild_policy.total_race});
    _txtErrorMessageInputGuild.SetText(FirstError());
}

// Sets everything silently, so changed is not dispatched and a caller has to bring its own buttons
// up to date. The policy is left unaccepted and the error line empty, even if the texts are not
// valid yet.
void GuildForm::Fill(const WebRequestManager::GuildInfo& guild) {
    const GuildController& guilds = *GuildController::Instance();
    const GuildMasterData terms = guilds.GetGuildMasterData().value_or(GuildMasterData());
    logo.InitLogo(terms.logos, guild.avatar);
    _ipfGuildName.SetTextSilently(guild.name);
    _ipfGuildTag.SetTextSilently(guild.tag);
    // A stored line break is the two characters backslash and n. Each pair becomes one real break
    // for editing.
    _ipfGuildDescription.SetTextSilently(QString(guild.description).replace("\\n", "\n"));
    _ipfTotalRace.SetTextSilently(QString::number(guild.totalRace));
    _toggleNeedApproval.SetOnSilently(guild.needApproval);
    _toggleSystemPolicy.SetOnSilently(false);
    _txtErrorMessageInputGuild.SetText({});
    txtFeeWarning.SetText(terms.fee == 0 || guilds.IsEnoughFee()
                              ? QString()
                              : "You need a balance of " +
                                    Texts::Coins(terms.fee, GuildController::FeeCurrency));
}

void GuildForm::SetInteractable(bool interact) {
    for (InputField* field : std::initializer_list<InputField*>{&_ipfGuildName, &_ipfGuildTag,
                                                                &_ipfGuildDescription, &_ipfTotalRace})
        field->SetInteractable(interact);
    _toggleNeedApproval.SetInteractable(interact);
    logo.SetInteractable(interact);
    // Switching it off on locking and unlocking alike makes IsValidAllInput false until the player
    // accepts again.
    _toggleSystemPolicy.SetOnSilently(false);
    _toggleSystemPolicy.SetShown(interact);
    _tmpTextHyperLink.SetShown(interact);
    txtFeeWarning.SetShown(interact);
}

// Name comes before tag and tag before description. With a short name and a short tag, only the
// name's error is returned.
QString GuildForm::FirstError() const {
    for (const QString& error :
         {GuildNameError(_ipfGuildName.GetText()), GuildTagError(_ipfGuildTag.GetText()),
          GuildDescriptionError(_ipfGuildDescription.GetText())})
        if (!error.isEmpty()) return error;
    return {};
}

bool GuildForm::IsValidAllInput() const {
    return FirstError().isEmpty() && _toggleSystemPolicy.IsOn() && logo.HasLogo() &&
           GuildController::Instance()->IsEnoughFee();
}

bool GuildForm::HasEditedGuildInfo() const {
    const auto& guild = GuildController::Instance()->MyGuildInfo;
    if (!guild) return false;
    // Compares in the format of Content, so the stored description goes through the same line
    // break conversion. Otherwise an untouched text with breaks would count as edited.
    const WebRequestManager::GuildInfo now = Content();
    return now.name != guild->name || now.tag != guild->guild_tag ||
           now.description != FunctionUtils::FormatNewLineCharacter(guild->description) ||
           now.needApproval != guild->guild_policy.need_approval ||
           now.totalRace != guild->guild_policy.total_race || !now.avatar.isEmpty() ||
           !logo.Picture().isNull();
}

WebRequestManager::GuildInfo GuildForm::Content() const {
    // The avatar is filled only for a standard logo. A picked picture or a guild's own custom logo
    // leaves it empty.
    return {.name = StringUtils::FinishedName(_ipfGuildName.GetText()),
            .avatar = logo.StandardLogo(),
            .description = FunctionUtils::FormatNewLineCharacter(_ipfGuildDescription.GetText()),
            .needApproval = _toggleNeedApproval.IsOn(),
            .tag = _ipfGuildTag.GetText(),
            .totalRace = _ipfTotalRace.Amount()};
}

}  // namespace Trovenna
