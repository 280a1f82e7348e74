namespace Tidemark.Engine;

/// <summary>The present levels of a mixer's groups in one world.</summary>
internal sealed class MixerLevels
{
    /// <summary>Seconds in which a group becomes quieter when a more important group begins to play.</summary>
    private const float DuckTime = 0.08f;

    /// <summary>Seconds in which a group becomes as loud as before when the more important group has ended.</summary>
    private const float ReturnTime = 0.6f;

    private readonly AudioMixer _mixer;
    private readonly Level[] _levels;
    private float _blendTime;
    private float _blended;

    public MixerLevels(AudioMixer mixer)
    {
        _mixer = mixer;
        _levels = new Level[mixer.Groups.Count];
        foreach (var group in mixer.Groups)
        {
            var recipe = mixer.RecipeOf(group);
            _levels[group.Number] = new Level(group.Parent?.Number, recipe, [.. recipe.Ducks.Select(path => mixer.Find(path)!.Number)]);
        }
        if (mixer.Start is { } start)
            Blend(start, 0);
        Advance(0);
    }

    /// <summary>The factor for the samples of the group's voices.</summary>
    public float GainOf(MixerGroup group) => _levels[group.Number].Gain;

    /// <summary>Hertz: higher frequencies of the group are filtered out.</summary>
    public float BelowOf(MixerGroup group) => _levels[group.Number].Below;

    public bool Set(string parameter, float decibels)
    {
        if (Find(parameter) is not { } level)
            return false;
        level.Volume = decibels;
        return true;
    }

    public bool TryGet(string parameter, out float decibels)
    {
        var level = Find(parameter);
        decibels = level?.Volume ?? 0;
        return level is not null;
    }

    public void Blend(Snapshot to, float seconds)
    {
        foreach (var group in _mixer.Groups)
        {
            var level = _levels[group.Number];
            (level.GainFrom, level.BelowFrom) = (BlendedGain(level), BlendedBelow(level));
            var target = to.Levels.GetValueOrDefault(group.Path);
            (level.GainTo, level.BelowTo) = (Decibels.ToGain(target?.Volume ?? 0), target?.Below ?? Decibels.Open);
        }
        (_blendTime, _blended) = (seconds, seconds > 0 ? 0 : 1);
    }

    /// <summary>Notes that a voice of the group plays in this tick, so that other groups may become quieter.</summary>
    public void Hear(MixerGroup group)
    {
        for (int? number = group.Number; number is { } at; number = _levels[at].Parent)
            _levels[at].IsHeard = true;
    }

    public void Advance(float seconds)
    {
        if (_blended < 1)
            _blended = Math.Min(1, _blended + seconds / _blendTime);
        foreach (var level in _levels)
            level.Duck = 0;
        foreach (var level in _levels)
        {
            level.Push = Numbers.MoveTowards(level.Push, level.IsHeard ? 1 : 0, seconds / (level.IsHeard ? DuckTime : ReturnTime));
            level.IsHeard = false;
            foreach (var ducked in level.Ducks)
                _levels[ducked].Duck = MathF.Min(_levels[ducked].Duck, -level.Push * level.Recipe.By);
        }
        // Parents come first in the list, so their levels are known here.
        foreach (var level in _levels)
        {
            level.Gain = Decibels.ToGain(level.Volume) * Decibels.ToGain(level.Duck) * BlendedGain(level);
            level.Below = BlendedBelow(level);
            if (level.Parent is not { } parent)
                continue;
            level.Gain *= _levels[parent].Gain;
            level.Below = MathF.Min(level.Below, _levels[parent].Below);
        }
    }

    /// <summary>Blends by power: while one piece of music gives way to another, both together are as loud as each alone.</summary>
    private float BlendedGain(Level level) => MathF.Sqrt(float.Lerp(level.GainFrom * level.GainFrom, level.GainTo * level.GainTo, _blended));

    /// <summary>The highest frequency of the group that the filter lets through. During a blend it changes by the same number of octaves each second, which sounds even.</summary>
    private float BlendedBelow(Level level) => level.BelowFrom * MathF.Pow(level.BelowTo / level.BelowFrom, _blended);

    private Level? Find(string parameter) => parameter.Length == 0 ? null : Array.Find(_levels, level => level.Recipe.Parameter == parameter);

    private sealed class Level(int? parent, GroupRecipe recipe, int[] ducks)
    {
        public int? Parent => parent;
        public GroupRecipe Recipe => recipe;
        public int[] Ducks => ducks;

        /// <summary>In decibels, as the game has set it.</summary>
        public float Volume;

        /// <summary>The snapshot's factor for the samples when the present blend starts, and when it ends.</summary>
        public float GainFrom = 1, GainTo = 1;

        /// <summary>The highest frequency that the filter lets through, in hertz: when the present blend starts, and when it ends.</summary>
        public float BelowFrom = Decibels.Open, BelowTo = Decibels.Open;

        /// <summary>Rises to 1 while this group plays, and falls to 0 afterwards. The groups in <see cref="Ducks"/> become quieter as it rises.</summary>
        public float Push;

        /// <summary>Decibels added to this group's level: negative while another group makes it quieter, otherwise 0.</summary>
        public float Duck;
        public bool IsHeard;

        public float Gain, Below;
    }
}
