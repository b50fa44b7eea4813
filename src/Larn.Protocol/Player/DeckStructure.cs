/*
 * Carries one deck with its name, total HP and GP, and members; the totals are stored, not
 * computed from the members.
 */
namespace Larn.Protocol.Player;

public sealed class DeckStructure
{
    public int deck_id { get; set; }
    public string deck_name { get; set; } = "";
    public int total_hp { get; set; }
    public int total_gp { get; set; }
    public MemberDataDetail[] member_data { get; set; } = [];

    public sealed class MemberDataDetail
    {
        /// <summary>
        /// Tells apart two copies of one card, which share their unit_id.
        /// </summary>
        public long user_unit_id { get; set; }
        public int unit_id { get; set; }
        public int member_type { get; set; }
        public int disp_order { get; set; }
    }
}
