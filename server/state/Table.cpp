/*
 * Turns table descriptions and rows into SQL. Each TableLayout adds its CREATE statement to one
 * shared list when it is constructed, and AllStatements hands that list out. Insert, Update and
 * Select work with values in the order of the columns, which is the order of the struct's fields,
 * so rows are written and read by position and not by name.
 */
#include "server/state/Table.h"

#include <stdexcept>

namespace server {

namespace {

QStringList& Statements() {
    // A static inside a function is made at its first use, so the list is there for whichever
    // table is constructed first, in whichever source file.
    static QStringList statements;
    return statements;
}

}  // namespace

QStringList TableLayout::AllStatements() {
    QStringList statements = Statements();
    // Tables in different source files are constructed in no fixed order. Sorting makes the result
    // the same each time.
    statements.sort();
    return statements;
}

TableLayout::TableLayout(const char* name, QList<Column> columns, std::initializer_list<const char*> rules)
    : m_name(name), m_columns(std::move(columns)) {
    QStringList whole;
    for (const QString rule : rules) {
        const auto column = std::ranges::find(m_columns, rule.section(' ', 0, 0), &Column::name);
        if (column == m_columns.end()) {
            whole << rule;
            if (rule.startsWith("PRIMARY KEY"))
                for (const QString& key : rule.section('(', 1).chopped(1).split(", "))
                    std::ranges::find(m_columns, key, &Column::name)->isKey = true;
        } else {
            column->isKey |= rule.contains("PRIMARY KEY");
            // Must come before the next line, which extends the type: INTEGER with the rule "id
            // PRIMARY KEY" becomes INTEGER PRIMARY KEY, which SQLite numbers by itself. A key that
            // refers to another table's row has to keep the value it is given.
            column->isNumbered |= column->isKey && column->type == "INTEGER" && !rule.contains("REFERENCES");
            column->type += rule.mid(column->name.size());
        }
    }
    QStringList parts;
    for (const Column& column : m_columns) parts << column.name + ' ' + column.type;
    Statements() << "CREATE TABLE IF NOT EXISTS " + m_name + " (" + (parts + whole).join(", ") + ')';
}

int TableLayout::Insert(Database& database, const QVariantList& values, const QString& otherwise) const {
    QVariantList written = values;
    const bool replaces = otherwise == "OR REPLACE", isClause = !replaces && !otherwise.isEmpty();
    // NULL makes the database choose the number. A plain insert thus drops the id that the row
    // had, while a replacing one keeps any id but 0.
    for (qsizetype i = 0; i < m_columns.size(); ++i)
        if (m_columns[i].isNumbered && !(replaces && values[i].toLongLong())) written[i] = QVariant();
    return database.Insert((replaces ? "REPLACE INTO " : "INSERT INTO ") + m_name + " VALUES (?" +
                               QString(", ?").repeated(values.size() - 1) + ") " +
                               (isClause ? otherwise : QString()),
                           written);
}

void TableLayout::Update(Database& database, const QVariantList& values, const QStringList& changed) const {
    for (const QString& name : changed)
        if (std::ranges::count(m_columns, name, &Column::name) == 0)
            throw std::logic_error((m_name + " has no column " + name).toStdString());
    QStringList assignments, keys;
    QVariantList written, places;
    for (qsizetype i = 0; i < m_columns.size(); ++i) {
        const Column& column = m_columns[i];
        // Key columns only find the row. They are not assigned, even when `changed` names them.
        if (column.isKey) {
            keys << column.name + " = ?";
            places << values[i];
        } else if (changed.isEmpty() || changed.contains(column.name)) {
            assignments << column.name + " = ?";
            written << values[i];
        }
    }
    // The values for SET stand before those for WHERE, as their question marks do.
    database.Run("UPDATE " + m_name + " SET " + assignments.join(", ") + " WHERE " + keys.join(" AND "),
                 written + places);
}

QSqlQuery TableLayout::Select(Database& database, const QString& rest, const QVariantList& values) const {
    // Only this table's columns are asked for, so a JOIN in `rest` can't shift the positions by
    // which the row is read.
    return database.Run("SELECT " + m_name + ".* FROM " + m_name + ' ' + rest, values);
}

QString detail::ColumnName(std::string_view field) {
    QString name;
    // Each ASCII capital gets an underscore of its own: raceURL becomes race_u_r_l.
    for (const char letter : field) {
        if (letter >= 'A' && letter <= 'Z') name += '_';
        name += QChar(letter).toLower();
    }
    return name;
}

}  // namespace server
