namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private VipSettings _vipSettings = new();

    public bool IsVipAvailable => _vipSettings.IsVipAvailable;

    /// <summary>Whether a subscription that ran out is offered again.</summary>
    public bool ShowVipAfterExpire => _vipSettings.ShowVipAfterExpire;

    public int VipDailyTickets => _vipSettings.VipDailyTickets;

    /// <summary>How much more the hero of a subscriber carries.</summary>
    public int AdditionalBackpackSize => _vipSettings.AdditionalBackpackSize;

    public CharacterPetVipBehavior CharacterPetVipBehavior => _vipSettings.CharacterPetVipBehavior;

    /// <summary>The pet that comes by itself to a subscriber who has no other.</summary>
    public CharacterPetType CharacterPetVipAutoEquip => _vipSettings.CharacterPetVipAutoEquip;

    public string? FirstMissionForShowVipOffer => _vipSettings.MissionsForShowVipOffer.FirstOrDefault();

    public bool IsMissionForShowVipOffer(string id) => _vipSettings.MissionsForShowVipOffer.Contains(id);

    private sealed class VipSettings
    {
        [field: Authored] public bool IsVipAvailable { get; private set; } = true;
        [field: Authored] public bool ShowVipAfterExpire { get; private set; } = true;
        [field: Authored] public int VipDailyTickets { get; private set; } = 30;
        [field: Authored] public int AdditionalBackpackSize { get; private set; } = 1000;
        [field: Authored(Names = typeof(MissionNames))] public List<string> MissionsForShowVipOffer { get; private set; } = [];
        [field: Authored] public CharacterPetVipBehavior CharacterPetVipBehavior { get; private set; } = CharacterPetVipBehavior.NotFree;
        [field: Authored] public CharacterPetType CharacterPetVipAutoEquip { get; private set; } = CharacterPetType.Pig;
    }
}
