using System.Globalization;
using System.Numerics;
using Varnok;
using Varnok.Engine;

namespace UTTools;

public sealed partial class UTAnimation
{
    /// <summary>The change of one property of one target.</summary>
    public sealed class Item
    {
        /// <summary>Index of the view, written at each play.</summary>
        internal int IBDIndex;

        /// <summary>Number of ways, there and back by turns, into which the time is divided.</summary>
        public int loops = 1;

        public bool enabled = true;

        /// <summary>The end is counted from where the change starts.</summary>
        public bool relative;

        /// <summary>The end is drawn between start and end value.</summary>
        public bool random;

        /// <summary>What is drawn is as often negative as not.</summary>
        public bool rNegative;

        public bool bIndexBasedDelay;

        /// <summary>Seconds of all ways together.</summary>
        public float time;

        /// <summary>Seconds before.</summary>
        public float delay;

        /// <summary>Up to so many seconds more, drawn at each play.</summary>
        public float rndTime;

        /// <summary>Seconds before, for each step of the view's index.</summary>
        public float indexBasedDelay;

        /// <summary>Name of a widget; "Entire" or nothing for the whole view.</summary>
        public string? target = "";

        public Type type;
        public Ease ease = Ease.Linear;
        public Vector4 newValue;

        /// <summary>Moves also in depth; a random colour also changes its alpha.</summary>
        public bool useDepth;

        public Item() { }

        public Item(Type type, string? target, Vector4 newValue, Ease ease, float time, float delay, int loops, bool relative, bool random, bool rNegative, float addTime, bool bIBD, float IBD)
        {
            this.type = type;
            this.target = target;
            this.newValue = newValue;
            this.ease = ease;
            this.time = time;
            this.delay = delay;
            this.loops = loops;
            this.relative = relative;
            this.random = random;
            this.rNegative = rNegative;
            rndTime = addTime;
            bIndexBasedDelay = bIBD;
            indexBasedDelay = IBD;
        }

        /// <summary>Where the last play began and where it leads.</summary>
        public Vector4 startValue { get; internal set; }

        public Vector4 resValue { get; internal set; }

        internal bool IsWhole => string.IsNullOrEmpty(target) || target == UTToolBox.WholeViewAnimationTarget;

        public Item Clone(string newTarget) => new(type, newTarget.Length > 0 ? newTarget : target, newValue, ease, time, delay, loops, relative, random, rNegative, rndTime, bIndexBasedDelay, indexBasedDelay)
        {
            startValue = startValue,
        };

        /// <summary>Writes out a target that means the whole view.</summary>
        public bool CheckErrors(UTView? view)
        {
            if (IsWhole || target == view?.Name) target = UTToolBox.WholeViewAnimationTarget;
            return true;
        }

        public override string ToString() =>
            string.Format(CultureInfo.InvariantCulture, "TYPE={0} TARGET={1} V={2} T={3} D={4} L={5}", type, target, newValue, time, delay, loops);

        public static Vector4 ParseV4(float value) => new(value, 0, 0, 0);

        public static Vector4 ParseV4(Vector3 value) => new(value, 0);

        public static Vector4 ParseV4(Color value) => new(value.R, value.G, value.B, value.A);

        public static Vector3 ParseVector(Vector4 value) => new(value.X, value.Y, value.Z);

        public static Vector3 ParseSpin(Vector4 value) => ParseVector(value);

        public static Vector3 ParseScale(Vector4 value) => new(value.X, value.Y, 1);

        public static Vector2 ParseSize(Vector4 value) => new(value.X, value.Y);

        public static Color ParseColor(Vector4 value) => new(value.X, value.Y, value.Z, value.W);
    }
}
