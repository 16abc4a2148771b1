/*
 * Fills the guild panel from a GuildRecord. Init writes every part at once and remembers the
 * master's id for the button beside the name; the level text has a second source, the upgrade
 * signal, which renews it between two calls of Init. Names, tag and description are put through
 * Texts or RichText before they reach a label.
 */
#include "guild/entry/GuildInformationElement.h"

#include <QRegularExpression>

#include "base/DateTimeUtils.h"
#include "base/StringUtils.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"
#include "kit/Texts.h"

namespace Trovenna {

namespace {

/// A description is kept with its line breaks and rarer characters escaped. Nothing else in it is markup.
QString ReadableDescription(QString text) {
    // Matches a backslash, a capital U and exactly eight hex digits: \U0001F40E is read as code
    // point 0x1F40E.
    static const QRegularExpression escape(R"(\\U([0-9A-Fa-f]{8}))");
    text.replace("\\n", "\n");
    // The next search starts one place after the last match, not after its end. That is enough to
    // get past an escape left as it was, so the loop ends.
    for (auto found = escape.match(text); found.hasMatch();
         found = escape.match(text, found.capturedStart() + 1)) {
        const char32_t character = found.captured(1).toUInt(nullptr, 16);
        // Zero and values above 0x10FFFF are no characters, so such an escape stays in the text as
        // written.
        if (character > 0 && character <= QChar::LastValidCodePoint)
            text.replace(found.capturedStart(), found.capturedLength(), QString::fromUcs4(&character, 1));
    }
    // Escaping comes last: a "<" that was itself written as \U0000003C must not turn into markup.
    return RichText::Escape(text);
}

}  // namespace

GuildInformationElement::GuildInformationElement(Component* owner, const QString& name)
    : Control(owner, name) {
    // The id is read at the click, so this one listener serves whichever guild Init showed last.
    _btnShowGuildMasterInfo.clicked.AddListener(this, [this] { ShowUserInfo(mGuildMasterId); });
    Signals::Get<UpgradeGuildSuccessfullyAsignal>().AddListener(
        this, [this](const QString& level) { SetTextGuildLevel(level); });
}

void GuildInformationElement::Init(const GuildRecord& record) {
    const MasterGuildLevel& level = record.master_guild_level;
    const auto outOf = [](int count, int most) { return QString("%1 / %2").arg(count).arg(most); };

    mGuildMasterId = record.guild_master_id;
    DownloadSpriteManager::Instance()->GetGuildAvatar(record.avatar, Awaited(imgAvatar));
    txtName.SetText(StringUtils::GetGuildTagFormat(RichText::Escape(record.guild_tag)) + ' ' +
                    Texts::Name(record.name));
    SetTextGuildLevel(level.name);
    txtFoundIn.SetText(DateTimeUtils::GetDateOnly(record.created));
    txtGuildMaster.SetText(Texts::Name(StringUtils::GetStringName(record.guild_master)));
    txtMember.SetText(outOf(record.total_member, level.max_member));
    txtHorse.SetText(outOf(record.total_horse, level.max_horse));
    txtExp.SetText(outOf(record.total_exp, level.exp_to_level_up));
    // A level with no further goal, 0, would divide by zero, hence at least 1. With 250 of 1000
    // the bar is filled to 0.25.
    barExp.SetFill(double(record.total_exp) / std::max(level.exp_to_level_up, 1));
    txtDescription.SetText(ReadableDescription(record.description));
    // The panel may have been scrolled down while it showed an earlier description.
    scrollRect.ScrollTo(0);
}

void GuildInformationElement::SetTextGuildLevel(const QString& levelName) {
    _textGuildLevel.SetText(RichText::Escape(levelName));
}

}  // namespace Trovenna
