/*
 * Asks for a birthday with three dropdowns and has the player confirm it. Ask runs the loop: it
 * shows the dialog, shows a check with a text for the age, and on a refusal opens a new dialog set
 * to the same date. The dropdowns hold indices, not dates, so Birthday, Chosen and ShowDays all
 * convert by the same rule: years count back from today, months and days from 1.
 */
using System.Globalization;
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol;

namespace Larn.Game.Shop.Diamonds;

/// <summary>Asks once for the player's birthday, before the first purchase.</summary>
public sealed class AgeDialog : DialogContent
{
    private const int Years = 100, UsualYear = 1990;

    /// <summary>
    /// Fixed for the life of the dialog, so the year indices keep their meaning even if the year
    /// turns while it is open.
    /// </summary>
    private readonly DateOnly today = DateOnly.FromDateTime(JapanTime.At(Clock.Now));
    private readonly Dropdown year, month, day;

    public AgeDialog() : base("BirthdayDialog")
    {
        (Buttons, CanClose, Spends) = (EButtonSet.YesNo, false, true);
        Size = new(480, 144);
        // Newest year first, so the index is the distance from this year: in 2024 the list runs
        // from 2024 down to 1925, and 1990 is index 34.
        year = new(Numbers(today.Year - Years + 1, Years).Reverse().ToArray()) { Selected = Math.Max(0, today.Year - UsualYear) };
        month = new(Numbers(1, 12).ToArray());
        day = new(Numbers(1, 31).ToArray());
        year.Changed += _ => ShowDays();
        month.Changed += _ => ShowDays();
        Content =
        [
            new Label(Texts.Of("BirthdayDialog", TextTable.Body), Skin.Body) { Align = TextAlign.Centre }.At(0, 0, 480, 56),
            year.At(0, 72, 152, 56), Unit("BirthdayYear", 156), month.At(188, 72, 108, 56), Unit("BirthdayMonth", 300),
            day.At(332, 72, 108, 56), Unit("BirthdayDay", 444),
        ];
    }

    /// <summary>
    /// Throws for a date that doesn't exist, which is why ShowDays trims the days at each change of
    /// year or month.
    /// </summary>
    private DateOnly Birthday => new(today.Year - year.Selected, month.Selected + 1, day.Selected + 1);

    /// <summary>As 20000229; null when the player would rather not say.</summary>
    public static async Task<int?> Ask()
    {
        var dialog = new AgeDialog();
        while (await Dialogs.Show(dialog) == EAnswer.Yes)
        {
            var birthday = dialog.Birthday;
            // The age only picks the text of the check; no age is refused here. The limits are
            // exclusive, so a player turning 16 today gets the middle text.
            var band = AgeOf(birthday, dialog.today) switch { < 16 => "BirthdayUnder16", < 20 => "BirthdayOver16Under20", _ => "BirthdayOver20" };
            var check = new TextContent("BirthdayCheckDialog") { Buttons = EButtonSet.YesNo, Spends = true };
            check.Body += $"\n{Texts[band]}";
            if (await Dialogs.Show(check) == EAnswer.Yes) return int.Parse($"{birthday:yyyyMMdd}", CultureInfo.InvariantCulture);
            dialog = new() { Chosen = birthday };
        }
        // Reached by any answer but Yes to the date dialog itself. A refused check goes round the
        // loop instead.
        await Dialogs.Tell("BirthdayInputCancel");
        return null;
    }

    /// <summary>In whole years.</summary>
    public static int AgeOf(DateOnly birthday, DateOnly today) =>
        today.Year - birthday.Year - (today.Month < birthday.Month || today.Month == birthday.Month && today.Day < birthday.Day ? 1 : 0);

    private DateOnly Chosen
    {
        init
        {
            (year.Selected, month.Selected) = (today.Year - value.Year, value.Month - 1);
            // The day list must fit the year and month before the day is chosen.
            ShowDays();
            day.Selected = value.Day - 1;
        }
    }

    private static Label Unit(string textId, float x) => new Label(Texts[textId], Skin.Strong).At(x, 72, 36, 56);

    private static IEnumerable<string> Numbers(int first, int count) => Enumerable.Range(first, count).Select(static number => $"{number}");

    /// <summary>Only those that the month has.</summary>
    private void ShowDays()
    {
        // Kept before the options are replaced, then cut to the last day there is: the 31st is
        // index 30, and in a month of 28 days becomes 27, the 28th.
        var chosen = day.Selected;
        var count = DateTime.DaysInMonth(today.Year - year.Selected, month.Selected + 1);
        day.Options = Numbers(1, count).ToArray();
        day.Selected = Math.Min(chosen, count - 1);
    }
}
