/*
 * Shows one member's large picture in a frame, with her name over its lower edge. Show starts a
 * load for each new member and fades the result in when it arrives, while shownId tells late loads
 * whether they still matter. MemberName is set apart from Show, so the name can change during a
 * turn before any picture is asked for.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Story.Members;

/// <summary>A member's card without a word on it, in a white frame that shines, with her name across its foot.</summary>
public sealed class MemberPortrait : Node
{
    private static readonly TextStyle Logo = new(60, Skin.White) { Foot = Skin.Rgb(0xFFC24A), Outline = Skin.Rgb(0x6A1F7A), OutlineWidth = 7 };

    private readonly Image picture = new();
    private readonly Label name = new("", Logo) { Align = TextAlign.Centre };
    /// <summary>
    /// The same text with a wider outline, placed before the name in Content: an outline of 11
    /// behind one of 7 leaves a white edge around the purple.
    /// </summary>
    private readonly Label rim = new("", Logo with { Outline = Skin.White, OutlineWidth = 11 }) { Align = TextAlign.Centre };
    private int shownId;

    public MemberPortrait()
    {
        Size = new(336, 466);
        Content =
        [
            new Painted(new Plain(Skin.Plum, 16)).Fill(8, 8, 8, 8), picture.Fill(8, 8, 8, 8), new Painted(new Frame()).Fill(),
            rim.At(-12, 444, 360, 96), name.At(-12, 444, 360, 96),
        ];
    }

    /// <summary>It may run ahead of the picture, as while the finger still looks for somebody.</summary>
    public string MemberName
    {
        set => name.Text = rim.Text = value;
    }

    /// <param name="card">Null when she has none to show.</param>
    public void Show(GirlMaster girl, UnitMaster? card)
    {
        // Coming back to the member already shown keeps her picture and starts no second load.
        if (girl.Id == shownId) return;
        shownId = girl.Id;
        picture.Picture = null;
        // Members with a nonzero VoteFlag have a picture of their own, found by member id; the
        // others are shown by card, and without one the frame stays empty.
        if (girl.VoteFlag != 0) Load(Downloads.GetPicture(EResourceType.RequestGirl, girl.Id));
        else if (card != null) Load(Pictures.GetCard(card.Id, "m"));

        void Load(Task<Picture> loading) => picture.WhenLoaded(loading, loaded =>
        {
            // When members are chosen quickly, loads can end out of order; only the one for the
            // latest member may be shown.
            if (girl.Id != shownId) return;
            (picture.Picture, picture.Alpha) = (loaded, 0);
            picture.FadeTo(1, Skin.OutSeconds);
        });
    }

    private sealed record Frame : Painting
    {
        /// <summary>
        /// Glow and shadow reach past the area, the glow's shape alone beginning 4 outside it.
        /// </summary>
        public override float Bleed => 48;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // The frame lies above the picture, so its middle is cut out before painting. The
            // inset of 8 and radius of 16 match the plum ground behind the picture.
            using (var hole = new SKRoundRect(area.Inset(8), 16)) canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
            canvas.Round(area.Inset(-4), 26, Brush.Soft(Skin.Rgb(0xFF9AD0), 40));
            canvas.Shadow(area, 24, 8, 20, 0.4f);
            canvas.Round(area, 24, Brush.Fill(Skin.White));
        }
    }
}
