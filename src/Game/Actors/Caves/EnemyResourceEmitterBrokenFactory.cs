namespace Tidemark.Game;

/// <summary>Hands out the splinters of things that break. A kind without splinters of its own gets the common ones.</summary>
public sealed class EnemyResourceEmitterBrokenFactory : TypedFactory<EnemyResourceEmitterBrokenFactory, EnemyResourceEmitterBroken, EnemyResourceEmitterType>
{
    [Authored] private EnemyResourceEmitterBroken _common = null!;

    protected override EnemyResourceEmitterBroken? MakeTemplate(EnemyResourceEmitterType type)
    {
        var template = World.Instantiate(_common, Shelf);
        template.ServeAs(type);
        return template;
    }
}
