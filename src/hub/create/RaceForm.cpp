/*
 * Collects what the creator enters, keeps the fields consistent while they change and turns them
 * into CreateRaceSettings. A change of the closing type or of a horse count goes through
 * OnHorseCountChanged, which trims the saved prizes, rewrites the prize line and announces the
 * highest count. On Create, FirstFault checks the input; submitted is dispatched only when it
 * finds nothing, and carries no data, so a listener fetches the settings itself.
 */
#include "hub/create/RaceForm.h"

#include "base/StringUtils.h"
#include "core/Messages.h"
#include "engine/data/EnumNames.h"
#include "hub/create/RacePrice.h"

namespace Trovenna {
namespace {

constexpr int Classes = 7;  // free style follows them
// The field enforces the longest, FirstFault the shortest. The message there spells out 5-10 as
// text and has to change with these.
constexpr int ShortestPassword = 5, LongestPassword = 10;

QStringList Numbers(int first, int last, int step = 1, const QString& before = {}) {
    QStringList numbers;
    for (int number = first; number <= last; number += step) numbers << before + QString::number(number);
    return numbers;
}

}  // namespace

void RaceForm::SetUp() {
    // The options come before the reset, which reads the horse counts from the captions of the
    // chosen options.
    SetOptions();
    // Still inside the constructor, so no host hears the maxHorseChanged that this dispatches. A
    // host that needs the first value has to ask GetSetting_MaxHorse.
    ResetPanel();

    _ipfRaceName.changed.AddListener(this, &RaceForm::OnRaceNameChanged);
    _ipfRaceName.ended.AddListener(
        this, [this](const QString& name) { _ipfRaceName.SetTextSilently(StringUtils::FinishedName(name)); });
    _ipfPassword.SetLimit(LongestPassword);
    _ipfPassword.SetContent(InputField::Password);
    // The cleaned text goes back silently, or the listener would set itself off again.
    _ipfPassword.changed.AddListener(this, [this](QString text) {
        _ipfPassword.SetTextSilently(text.removeIf([](QChar c) { return !c.isLetter() && !c.isDigit(); }));
    });
    _ipfAfterOpenStartIn_Day.cap = [] { return 365; };
    _ipfAfterOpenStartIn_Hour.cap = [] { return 23; };
    _ipfAfterOpenStartIn_Minute.cap = [] { return 59; };

    _dropdownTimeType.changed.AddListener(this, [this](int) { OnStartTypeChanged(); });
    _dropdownMinHorse.changed.AddListener(
        this, [this](int) { OnHorseCountChanged(_dropdownMinHorse, _dropdownMaxHorse); });
    _dropdownMaxHorse.changed.AddListener(
        this, [this](int) { OnHorseCountChanged(_dropdownMaxHorse, _dropdownMinHorse); });

    _ipfEntryFee.edited.AddListener(this, [this](double) { ShowPrizes(); });
    // ShowPrizes reads the saved amounts, so it relies on the panel having stored them by then.
    _createRacePrizePoolPanel._btnSave.clicked.AddListener(this, [this] { ShowPrizes(); });
    _btnShowPrizePoolSettingPanel.clicked.AddListener(
        this, [this] { _createRacePrizePoolPanel.Setup(GetSetting_MaxHorse(), m_creator == Guild); });
    _btnShowRaceConditionsSettingPanel.clicked.AddListener(this,
                                                           [this] { _createRaceConditionsPanel.Show(); });
    _btnCreateRace.clicked.AddListener(this, &RaceForm::OnCreateRace);
}

void RaceForm::SetOptions() {
    _dropdownClass.SetOptions(Numbers(1, Classes, 1, "Class ") << "FreeStyle");
    _dropdownField.SetOptions(QStringList{"DIRT", "TURF"});
    _dropdownDistance.SetOptions(Numbers(1000, 3200, 200));
    _dropdownMinHorse.SetOptions(Numbers(2, 12));
    _dropdownMaxHorse.SetOptions(Numbers(2, 12));
    // The chosen index is cast straight to the enum, so a new order here would change which type
    // is sent.
    _dropdownTimeType.SetOptions(
        QStringList{"When full", "After opening", "At a set time"});  // by RaceStartType
}

void RaceForm::HideSubPanels() {
    _createRacePrizePoolPanel.SetShown(false);
    _createRaceConditionsPanel.SetShown(false);
}

// The fields are set silently, so no listener runs on a half-reset form; OnStartTypeChanged does
// their work once at the end. It has to follow the reset of the prize panel, because it rewrites
// the prize line from the saved amounts.
void RaceForm::ResetPanel() {
    for (InputField* field : std::initializer_list<InputField*>{
             &_ipfRaceName, &_ipfPassword, &_ipfEntryFee, &_ipfAfterOpenStartIn_Day,
             &_ipfAfterOpenStartIn_Hour, &_ipfAfterOpenStartIn_Minute})
        field->SetTextSilently({});
    for (DropDown* choice : std::initializer_list<DropDown*>{
             &_dropdownRegion, &_dropdownClass, &_dropdownField, &_dropdownDistance, &_dropdownMinHorse,
             &_dropdownMaxHorse, &_dropdownTimeType})
        choice->SetValueSilently(0);
    _btnShowDateTimePickerForOpenAt.SetMoment({});
    _btnShowDateTimePickerForStartAt.SetMoment({});
    HideSubPanels();
    _createRacePrizePoolPanel.ResetPanel();
    _createRaceConditionsPanel.ResetPanel();
    OnStartTypeChanged();
}

// While the player fills it in

void RaceForm::OnRaceNameChanged(const QString& name) {
    // Doubles are replaced in a single pass, so a pasted run of four blanks still leaves two.
    // FirstFault checks for doubles that remain.
    const QString single = StringUtils::WithPlainBlanks(name).replace("  ", " ");
    _ipfRaceName.SetTextSilently(StringUtils::RemoveSpecialCharacters(single));
}

void RaceForm::OnStartTypeChanged() {
    const RaceStartType type = GetSetting_StartType();
    _goContainerRaceCloseAtDefault.SetShown(type == RaceStartType::DEFAULT);
    _goContainerAfterOpenStartInInputFields.SetShown(type == RaceStartType::START_AFTER_OPEN);
    _btnShowDateTimePickerForStartAt.SetShown(type == RaceStartType::START_AT);
    // Puts both counts at the first option, 2 horses: the minimum here, the maximum in the call
    // below, which copies the index.
    if (type == RaceStartType::DEFAULT) _dropdownMinHorse.SetValueSilently(0);
    OnHorseCountChanged(_dropdownMinHorse, _dropdownMaxHorse);
}

void RaceForm::OnHorseCountChanged(const DropDown& changed, DropDown& other) {
    // A race that closes when it is full has one number of horses.
    if (GetSetting_StartType() == RaceStartType::DEFAULT) other.SetValueSilently(changed.Value());
    // Needs the final maximum, so it follows the line above. It precedes ShowPrizes, whose total
    // must no longer count the places beyond.
    _createRacePrizePoolPanel.ResetInputFieldToDefault(GetSetting_MaxHorse());
    ShowPrizes();
    maxHorseChanged.Dispatch(GetSetting_MaxHorse());
}

void RaceForm::ShowPrizes() {
    const Decimal prizes = _createRacePrizePoolPanel.TotalPrize();
    // The same limit as in FirstFault, reckoned with the fewest horses that may run: a fee of 50
    // and at least 4 horses allow 200. Without a fee no limit is shown.
    const Decimal fees = Decimal::FromDouble(_ipfEntryFee.Amount()) * _dropdownMinHorse.Caption().toInt();
    const QString limit = fees > 0 ? " of at most " + RacePrice::Number(fees) : QString();
    _textPrizes.SetText("Prizes: " + RacePrice::Number(prizes) + limit);
}

// Creating the race

int RaceForm::GetSetting_FinishedAfter() const {
    // The result is in minutes: 1 day, 2 hours and 30 minutes make 26 hours, and so 1590.
    const int hours = _ipfAfterOpenStartIn_Day.Amount() * 24 + _ipfAfterOpenStartIn_Hour.Amount();
    return hours * 60 + _ipfAfterOpenStartIn_Minute.Amount();
}

// Reads the controls anew at each call, so two calls differ if the player has changed something in
// between. Incomplete input is passed on as it is; judging it is left to FirstFault.
CreateRaceSettings RaceForm::GetUserCreateRaceSettings() const {
    const RaceStartType type = GetSetting_StartType();
    // Index 0 is class 1 and index 6 is class 7. Index 7 gives 8, which is beyond Classes and
    // becomes FREE_STYLE below.
    const int racingClass = _dropdownClass.Value() + 1;
    CreateRaceSettings race;
    race.course = _dropdownRegion.Caption();
    race.distance = _dropdownDistance.Caption().toInt();
    race.entry_fee = _ipfEntryFee.Amount();
    race.field_type = _dropdownField.Caption();
    race.name = StringUtils::FinishedName(_ipfRaceName.GetText());
    race.start_type = EnumName(type);
    // At most one of finished_at and finished_after is set, so what is left in the hidden fields
    // of another closing type isn't taken along.
    if (type == RaceStartType::START_AT) race.finished_at = _btnShowDateTimePickerForStartAt.UtcText();
    if (type == RaceStartType::START_AFTER_OPEN) race.finished_after = GetSetting_FinishedAfter();
    race.race_open_at = _btnShowDateTimePickerForOpenAt.UtcText();
    race.min_gate = _dropdownMinHorse.Caption().toInt();
    race.max_gate = GetSetting_MaxHorse();
    if (!_ipfPassword.GetText().isEmpty()) race.password = _ipfPassword.GetText();
    race.prize = _createRacePrizePoolPanel.ListPrizeInfos();
    race.conditions_request = _createRaceConditionsPanel.RaceConditionsInfo();
    race.race_class =
        racingClass <= Classes ? "CLASS_" + QString::number(racingClass) : QString("FREE_STYLE");
    return race;
}

// The order of the checks decides which message the player sees when several fail. Part of them
// read the form's own controls, so race has to hold the form's present settings.
QString RaceForm::FirstFault(const CreateRaceSettings& race) const {
    const Decimal prizes = _createRacePrizePoolPanel.TotalPrize();
    const bool isPaid = race.entry_fee > 0;
    const bool closesAt = GetSetting_StartType() == RaceStartType::START_AT;
    const bool closesAfter = GetSetting_StartType() == RaceStartType::START_AFTER_OPEN;
    const QDateTime& opening = _btnShowDateTimePickerForOpenAt.Moment();
    const QDateTime& closing = _btnShowDateTimePickerForStartAt.Moment();

    // All conditions are worked out before the loop, even behind one that fails, so each has to
    // guard its own access, as the password check does. For prizes, a fee of 50 and at least 4
    // horses let a total of 200 pass and 201 fail.
    const std::pair<bool, const char*> checks[] = {
        {race.name->isEmpty(), "Race name, class name, field name, distance are required."},
        {race.min_gate > race.max_gate, "Max Horse must be greater than or equal to Min Horse"},
        {isPaid && prizes == 0, "Prize pool cannot be empty"},
        {isPaid && prizes > Decimal::FromDouble(race.entry_fee) * race.min_gate,
         "The total prize must be less than or equal to the total entry fees"},
        {race.password && race.password->size() < ShortestPassword,
         "Password must be 5-10 characters long and only contain alphanumeric"},
        {race.name->contains("  "), "Race name can not contain two space characters or more"},
        {(closesAt && !closing.isValid()) || (closesAfter && race.finished_after <= 0),
         "Race Close At must not be empty"},
        {closesAt && opening.isValid() && opening >= closing,
         "Race Close At must be greater than Race Open At"},
        {closesAt && !opening.isValid(), "Race Open At must not be empty"},
    };
    for (const auto& [fails, message] : checks)
        if (fails) return message;
    return {};
}

void RaceForm::OnCreateRace() {
    const QString fault = FirstFault(GetUserCreateRaceSettings());
    if (fault.isEmpty())
        submitted.Dispatch();
    else
        ShowMessage("Information", fault);
}

}  // namespace Trovenna
