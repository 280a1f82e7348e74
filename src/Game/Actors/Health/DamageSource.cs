namespace Tidemark.Game;

/// <summary>Something that can hurt characters. Its id names its side in a fight. A mask is one text with the ids of several sides.</summary>
public class DamageSource : Component
{
    public const string UnknownKiller = "unknown_killer";

    [Authored(IsMain = true)] private string _id = "Player";
    [Authored] private string _attackerId = "";

    public string Id => _id;

    /// <summary>The name of this attacker for the statistics.</summary>
    public string AttackerId
    {
        get
        {
            if (_attackerId.Length == 0)
                _attackerId = GetComponent<TypedFactoryProduct<AIEnemyType>>()?.Type.ToString() ?? UnknownKiller;
            return _attackerId;
        }
    }

    public virtual bool Alive => true;
}
