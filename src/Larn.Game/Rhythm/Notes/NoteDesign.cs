using Larn.Game.Ui;
using SkiaSharp;

namespace Larn.Game.Rhythm.Notes;

/// <summary>The colours of one set of notes; the sign on a note is the same in all.</summary>
public sealed record NoteDesign(SKColor Tap, SKColor Hold, SKColor Flick, SKColor Hidden, SKColor Speed, SKColor Curve, bool IsDark = false)
{
    private static readonly NoteDesign[] All =
    [
        new(Skin.Rgb(0xFF4F86), Skin.Rgb(0xFFB21F), Skin.Rgb(0x1FB2F0), Skin.Rgb(0x9B6BFF), Skin.Rgb(0x2FC98F), Skin.Rgb(0xFF7A3D)),
        new(Skin.Rgb(0xFF8FB4), Skin.Rgb(0xF7C65A), Skin.Rgb(0x6FC9F2), Skin.Rgb(0xB79BFF), Skin.Rgb(0x7FDDB4), Skin.Rgb(0xFFA67C)),
        new(Skin.Rgb(0xFF2E74), Skin.Rgb(0xFFA400), Skin.Rgb(0x00A2FF), Skin.Rgb(0x8A4DFF), Skin.Rgb(0x00C27A), Skin.Rgb(0xFF5A1F), IsDark: true),
    ];

    public static NoteDesign Get(int id) => All[Math.Clamp(id, 0, All.Length - 1)];
}
