namespace Tidemark.Game;

public enum BulletType
{
    None = -1,
    Default = 0,
    Arrow = 1,
    Bolt = 2,
    Bone = 3,
    Magic = 4,
    Shuriken = 5,
    Acid = 6,
    Arrow_OrcsTower = 7,
    Grenade = 8,
    Trident = 9,
    StaticGrenade = 10,
    StaticGrenadeSet = 11,
    Disk01 = 12,
    Disk02 = 13,
    Shuriken01 = 14,
    Shuriken02 = 15,
    Shuriken03 = 16,
}
